/*
 * Heads a group of cart rows with the promotions that apply to them. A single promotion gets a
 * full line with its explanation; several shrink to a row of tags with a link to show them all.
 * The default group and a group without promotions get nothing.
 */
import { View } from 'react-native';

import { Tag } from '@/blocks/shared/page/tag';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { CartGroup, Promotion } from '@/records/cart';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

const summaryOf = ({ data }: Promotion) => data.promotion_item.data.summary;

/**
 * Has no handler of its own and relies on the Press around it.
 */
function More({ text }: { text: string }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.more}>
      <Txt style={s.moreText}>{t(text)}</Txt>
      <Icon name="chevron-right" size={pm(8)} color={theme.colors.quiet} />
    </View>
  );
}

/**
 * The text is passed separately from the promotion, so a caller may word the line differently
 * while the tag keeps the promotion's summary.
 */
interface LineProps {
  promotion: Promotion;
  text: string;
  onClick: Handler;
}

export function PromotionLine({ promotion, text, onClick }: LineProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.line} onClick={onClick}>
      <Tag>{summaryOf(promotion)}</Tag>
      <Txt lines={1} style={s.text}>
        {t(text)}
      </Txt>
      <More text="去凑单" />
    </Press>
  );
}

interface Props {
  group: CartGroup;
  /**
   * Called while rendering, once for each promotion shown, and must return the handler for it; the
   * action itself belongs in that handler.
   */
  onClick: (promotion: Promotion) => Handler;
  onShowAll: Handler;
}

/** Above the rows that a group's promotions apply to. */
export function GroupPromotions({ group: { groupName, promotions }, onClick, onShowAll }: Props) {
  const s = useStyles();
  // An empty list leaves first undefined, which the next check catches.
  const [first, ...others] = promotions;
  if (groupName === 'default' || !first) return null;
  // With one promotion the whole line can be tapped. From two on, each tag opens its own promotion
  // and only the link calls onShowAll.
  if (!others.length)
    return <PromotionLine promotion={first} text={first._display_summary} onClick={onClick(first)} />;
  return (
    <View style={s.line}>
      <View style={s.tags}>
        {promotions.map((promotion) => (
          <Press key={promotion.id} style={s.tag} onClick={onClick(promotion)}>
            <Tag>{summaryOf(promotion)}</Tag>
          </Press>
        ))}
      </View>
      <Press onClick={onShowAll}>
        <More text="查看" />
      </Press>
    </View>
  );
}

/**
 * The maximum width keeps a long summary within the line, since wrapping alone would not narrow a
 * single tag.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  text: { flex: 1, fontSize: pm(11) },
  tags: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: pm(6) },
  tag: { maxWidth: '100%' },
  more: { flexDirection: 'row', alignItems: 'center', gap: pm(3) },
  moreText: { fontSize: pm(10), color: theme.colors.quiet },
}));
