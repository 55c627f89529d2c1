/*
 * Draws the parts of a product's page that describe it: price and tags, facts, the store, offers
 * and attributes. They hold no state and load nothing; records come in as props and taps go out
 * through handlers. Offer rows are meant to be children of the offers card, while the other parts
 * stand alone. Optional data is tested before it is drawn, so a product without tags, compare
 * price or attributes leaves no empty elements behind.
 */
import { Children, type ReactNode } from 'react';
import { View } from 'react-native';

import { dateformat, qiniu } from '@/api/filters';
import { FormView } from '@/blocks/components/form-view';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { Tag } from '@/blocks/shared/page/tag';
import { yuan } from '@/blocks/shared/values/money';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ProductRecord, ShopConfig } from '@/records/product';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { calStockRange } from './product-choice';

/** What the page of a product tells about it. */

interface PriceCardProps {
  item: ProductRecord;
  /** Absent where products cannot be shared. */
  onShare?: Handler;
}

/**
 * The price is a range that arrives as finished text, while the compare price is a plain number
 * that yuan formats: 1999 becomes ¥ 19.99.
 */
export function PriceCard({ item: { data }, onShare }: PriceCardProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  // A product without tags may have no list at all; the empty array lets the length test below
  // work in both cases.
  const tags = data.tag_uuids__manytomany ?? [];
  // Boolean matters in the conditions below: a bare 0 or empty string before && would itself be
  // rendered, and React Native does not accept text outside a text element.
  return (
    <ListCard>
      <View style={s.line}>
        <Txt style={s.price}>{t(data._price_range)}</Txt>
        {Boolean(data.compare_price) && <Txt style={s.compare}>{yuan(data.compare_price)}</Txt>}
        {onShare && (
          <Press style={s.share} onClick={onShare}>
            <Icon name="share" size={pm(13)} />
            <Txt style={s.shareText}>{t('分享')}</Txt>
          </Press>
        )}
      </View>
      <Txt style={s.name}>{t(data.name)}</Txt>
      {tags.length > 0 && (
        <>
          <View style={s.tags}>
            {tags.map((tag) => (
              <Tag key={tag.id}>{tag.data.name}</Tag>
            ))}
          </View>
          {Boolean(data.summary) && <Txt style={s.summary}>{t(data.summary)}</Txt>}
        </>
      )}
    </ListCard>
  );
}

export function FactsCard({ item }: { item: ProductRecord }) {
  const { data, created } = item;
  // The labels serve as captions and as React keys, so they must differ from each other. Rows
  // appear in the order written here, since objects keep the insertion order of such keys. The
  // date comes from the record itself, the other values from its data.
  const facts = {
    库存: calStockRange({ item }),
    销量: data.sales,
    技能值要求: data.exp,
    上架: dateformat(created, 'date'),
  };
  return (
    <ListCard>
      {Object.entries(facts).map(([label, value]) => (
        <InfoRow key={label} label={label} labelWidth={80}>
          {value}
        </InfoRow>
      ))}
    </ListCard>
  );
}

/**
 * The whole card takes the tap. The button inside is given no handler of its own and just shows
 * where the tap leads.
 */
export function StoreCard({ store, onClick }: { store: ServerRecord<Store>; onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard style={s.line} onClick={onClick}>
      <Picture source={qiniu(store.data.image, 'e,100,100')} style={s.logo} />
      <Txt lines={1} style={s.storeName}>
        {t(store.data.name)}
      </Txt>
      <Button look="outlined" height={22}>
        进入店铺
      </Button>
    </ListCard>
  );
}

/** Rows of one kind of offer; without rows there is no card. */
export function OffersCard({ title, children }: { title: string; children: ReactNode }) {
  // An empty array of rows counts as 0 and gives false, which React draws as nothing.
  // Children.count does count false or null entries, though, so a caller should pass mapped rows:
  // a single `condition && row` that fails would count as 1 and leave a card with a title alone.
  return Children.count(children) > 0 && <ListCard title={title}>{children}</ListCard>;
}

/**
 * The text takes the width between tag and arrow and is cut off after one line, so a long offer
 * never makes the row higher.
 */
export function Offer({ tag, text, onClick }: { tag: string; text: string; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.line} onClick={onClick}>
      <Tag>{tag}</Tag>
      <Txt lines={1} style={s.offer}>
        {t(text)}
      </Txt>
      <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
    </Press>
  );
}

/** The attributes of all products, then those of its category. */
export function Attributes({ item: { data }, config }: { item: ProductRecord; config: ShopConfig | null }) {
  const { t } = usePage();
  const s = useStyles();
  // Undefined for a product without a category, which then adds no form.
  const category = data.category_uuid__toone?.data;
  // Each entry pairs a form's definition with the values this product has for it. Before the
  // config has loaded the first entry is undefined, and with attributes switched off it is false;
  // the filter removes exactly these two. With no config and a category that has attributes,
  // [undefined, {…}] becomes a list of one form.
  const forms = [
    config?.is_attribute && { form: config.attribute_form, formData: data.attribute },
    category?.is_attribute && { form: category.attribute_form, formData: data.category_attribute },
  ].filter((form) => form !== undefined && form !== false);
  // Reached when neither source has attributes switched on. A form that is switched on is drawn
  // even if the product has no values for it.
  if (!forms.length) return <Txt style={s.none}>{t('暂无属性信息')}</Txt>;
  return forms.map((form, index) => (
    <FormView key={index} {...form} containerStyle={s.attribute} valueInputStyle={s.attributeValue} />
  ));
}

/**
 * The line style is shared by the price row, the store card and the offers, so a change to it
 * shows in all three. In the price row the price may shrink and the compare price may not, and the
 * automatic margin pushes the share button to the right edge.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  price: { flexShrink: 1, color: theme.colors.accent, fontSize: pm(17), fontWeight: 'bold' },
  compare: {
    flexShrink: 0,
    color: theme.colors.quiet,
    fontSize: pm(11),
    textDecorationLine: 'line-through',
  },
  share: { width: pm(24), marginLeft: 'auto', alignItems: 'center', gap: pm(2) },
  shareText: { fontSize: pm(9) },
  name: { fontSize: pm(14), lineHeight: pm(20), fontWeight: 'bold' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(5) },
  summary: { fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet },

  logo: { width: pm(30), height: pm(30), borderRadius: pm(5) },
  storeName: { flex: 1, fontSize: pm(13) },
  offer: { flex: 1, fontSize: pm(12) },

  none: { padding: pm(20), textAlign: 'center', color: theme.colors.quiet, fontSize: pm(12) },
  attribute: { marginHorizontal: pm(10), borderBottomWidth: pm(0.5), borderBottomColor: '#e5e5e5' },
  attributeValue: { maxWidth: pm(250) },
}));
