/*
 * Lists the texts that getMissTexts gives, sorted and numbered; a long press copies them all, one
 * to a line and without the numbers.
 */
import { handleCopy } from '@/api/console/copy';
import { Lines } from '@/api/console/parts';
import { getMissTexts } from '@/network/translation';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

export function BriscoCtrans() {
  // sort works in place, so it is given a copy and leaves the source's order alone.
  const texts = [...getMissTexts()].sort();
  return (
    <Lines>
      <Txt style={{ fontSize: 12 }}>下面显示了全部未翻译的文本，长按可复制全部文本</Txt>
      <Press onLongPress={() => void handleCopy(texts.join('\n'))}>
        {texts.map((text, index) => (
          <Txt key={text} style={{ fontSize: 12, lineHeight: 18 }}>{`${index + 1}: ${text}`}</Txt>
        ))}
      </Press>
    </Lines>
  );
}
