/*
 * Shows layout and display parts with fixed samples. It holds no state: the values are written in
 * place, and only some sizes depend on the page through pm. Several parts appear more than once
 * with different input, such as a short and a long text strip or a picture and a PDF behind a
 * document link, so that their behaviour can be compared.
 */
import { View } from 'react-native';

import { BottomSpacer } from '@/blocks/components/bottom-spacer';
import { CountBadge } from '@/blocks/components/count-badge';
import { DisplayDocument } from '@/blocks/components/document-link';
import { JsonView } from '@/blocks/components/json-view';
import { PictureBox } from '@/blocks/components/picture-box';
import { StatusSpacer } from '@/blocks/components/status-spacer';
import { TemplateText } from '@/blocks/components/template-text';
import { TextStrip } from '@/blocks/components/text-strip';
import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

import { Example, Group } from './group';

/**
 * The template is an ordinary quoted string, so ${t1} and ${t2.name} reach TemplateText as text
 * and are filled from the props of those names: 3 and 红色 give 数量 x3，红色. As a template literal it
 * would look for variables instead. The badge counts serve as keys, so that list must not repeat a
 * number.
 */
export function Layout() {
  const { pm } = usePage();
  // `as const` keeps fontWeight the literal 'bold', which the text style type asks for; it would
  // otherwise widen to string. The object is built in the component because pm comes from a hook.
  const onPicture = { padding: pm(10), color: '#ffffff', fontWeight: 'bold' } as const;
  return (
    <>
      <Group title="布局">
        <Example name="图片背景">
          <PictureBox image="banner.jpg" fop="e,840,258" width={280} height={86}>
            <Txt style={onPicture}>满 100 减 20</Txt>
          </PictureBox>
        </Example>
        <Example name="文字条">
          <TextStrip value="合同即将到期" containerStyle={{ backgroundColor: '#fff9e8' }} />
          <TextStrip
            value="您的店铺合同将于 2025-03-31 到期，请及时联系平台续签，以免影响经营"
            containerStyle={{ backgroundColor: '#fff9e8' }}
          />
        </Example>
        <Example name="状态栏和底部留白（浏览器中没有高度）">
          <StatusSpacer backgroundColor={theme.colors.accent} />
          <BottomSpacer backgroundColor={theme.colors.accent} />
        </Example>
      </Group>

      <Group title="显示">
        <Example name="数量角标：5、12、100，0 不显示">
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: pm(10) }}>
            {[5, 12, 100, 0].map((count) => (
              <CountBadge key={count} value={count} />
            ))}
            <CountBadge value={8} fontSize={9} lineHeight={11} />
            <CountBadge value={36} fontSize={9} lineHeight={11} />
          </View>
        </Example>
        <Example name="模板文字">
          <TemplateText template="数量 x${t1}，${t2.name}" t1={3} t2={{ name: '红色' }} />
        </Example>
        <Example name="JSON">
          <JsonView value={{ name: '周 明', tags: ['家', '公司'], position: null }} />
        </Example>
        <Example name="预览文件">
          <DisplayDocument url="docs/服务协议.png">
            <Txt style={{ color: '#2196f3' }}>服务协议.png</Txt>
          </DisplayDocument>
          <DisplayDocument url="docs/manual.pdf" title="使用手册">
            <Txt style={{ color: '#2196f3' }}>使用手册.pdf</Txt>
          </DisplayDocument>
        </Example>
      </Group>
    </>
  );
}
