import { Children, type ReactNode } from 'react';
import { View, type TextStyle, type ViewStyle } from 'react-native';

import { filters } from '@/api/filters';
import { FormView } from '@/blocks/components/form-view';
import { Card } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { yuan } from '@/blocks/shared/values/money';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { ProductRecord, ShopConfig } from '@/records/product';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';

import { calStockRange } from './product-choice';

/** What the page of a product tells about it. */

const line: ViewStyle = { flexDirection: 'row', alignItems: 'center' };

function Block({ children }: { children: ReactNode }) {
  const { pm } = usePage();
  return (
    <Card style={{ marginHorizontal: pm(10), marginTop: pm(10), padding: pm(12), gap: pm(8) }}>
      {children}
    </Card>
  );
}

interface PriceCardProps {
  item: ProductRecord;
  /** Absent where products cannot be shared. */
  onShare?: Handler;
}

export function PriceCard({ item: { data }, onShare }: PriceCardProps) {
  const { pm, t } = usePage();
  const tags = data.tag_uuids__manytomany ?? [];
  const price: TextStyle = {
    flexShrink: 1,
    color: theme.colors.accent,
    fontSize: pm(17),
    fontWeight: 'bold',
  };
  const compare: TextStyle = {
    flexShrink: 0,
    color: theme.colors.quiet,
    fontSize: pm(11),
    textDecorationLine: 'line-through',
  };
  return (
    <Block>
      <View style={[line, { gap: pm(8) }]}>
        <Txt style={price}>{t(data._price_range)}</Txt>
        <Txt style={compare}>{yuan(data.compare_price)}</Txt>
        {onShare && (
          <Press
            style={{ width: pm(24), marginLeft: 'auto', alignItems: 'center', gap: pm(2) }}
            onClick={onShare}
          >
            <Icon name="share" size={pm(13)} color="rgb(51, 51, 51)" />
            <Txt style={{ fontSize: pm(9) }}>{t('分享')}</Txt>
          </Press>
        )}
      </View>
      <Txt style={{ fontSize: pm(14), lineHeight: pm(20), fontWeight: 'bold' }}>{t(data.name)}</Txt>
      {tags.length > 0 && (
        <>
          <View style={[line, { flexWrap: 'wrap', gap: pm(5) }]}>
            {tags.map((tag) => (
              <Tag key={tag.id}>{tag.data.name}</Tag>
            ))}
          </View>
          {Boolean(data.summary) && (
            <Txt style={{ fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet }}>
              {t(data.summary)}
            </Txt>
          )}
        </>
      )}
    </Block>
  );
}

export function FactsCard({ item }: { item: ProductRecord }) {
  const { pm, t } = usePage();
  const { data, created } = item;
  const facts = {
    库存: t(calStockRange({ item })),
    销量: t(data.sales),
    技能值要求: t(data.exp),
    上架: filters.dateformat(created, 'date'),
  };
  return (
    <Block>
      {Object.entries(facts).map(([label, value]) => (
        <View key={label} style={line}>
          <Txt style={{ width: pm(80), fontSize: pm(12), color: theme.colors.quiet }}>{t(label)}</Txt>
          <Txt lines={1} style={{ flex: 1, fontSize: pm(12) }}>
            {value}
          </Txt>
        </View>
      ))}
    </Block>
  );
}

export function StoreCard({ store, onClick }: { store: ServerRecord<Store>; onClick: Handler }) {
  const { pm, t } = usePage();
  const enter: ViewStyle = {
    marginLeft: 'auto',
    borderWidth: 1,
    borderColor: '#cccccc',
    borderRadius: pm(11),
    paddingHorizontal: pm(8),
  };
  return (
    <Block>
      <Press style={[line, { gap: pm(8) }]} onClick={onClick}>
        <Picture
          source={filters.qiniu(store.data.image, 'e,100,100')}
          style={{ width: pm(30), height: pm(30), borderRadius: pm(5) }}
        />
        <Txt lines={1} style={{ maxWidth: pm(160), fontSize: pm(13) }}>
          {t(store.data.name)}
        </Txt>
        <View style={enter}>
          <Txt lines={1} style={{ fontSize: pm(10), lineHeight: pm(20) }}>
            {t('进入店铺')}
          </Txt>
        </View>
      </Press>
    </Block>
  );
}

/** Rows of one kind of offer; without rows there is no card. */
export function OffersCard({ title, children }: { title: string; children: ReactNode }) {
  const { pm, t } = usePage();
  if (!Children.count(children)) return null;
  return (
    <Block>
      <Txt style={{ fontSize: pm(12), fontWeight: 'bold' }}>{t(title)}</Txt>
      {children}
    </Block>
  );
}

export function Offer({ tag, text, onClick }: { tag: string; text: string; onClick: Handler }) {
  const { pm, t } = usePage();
  return (
    <Press style={[line, { gap: pm(8) }]} onClick={onClick}>
      <Tag>{tag}</Tag>
      <Txt lines={1} style={{ flex: 1, fontSize: pm(12) }}>
        {t(text)}
      </Txt>
      <Icon name="chevron-right" size={pm(12)} color="rgb(102, 102, 102)" />
    </Press>
  );
}

/** The attributes of all products, then those of its category. */
export function Attributes({ item: { data }, config }: { item: ProductRecord; config: ShopConfig | null }) {
  const { pm, t } = usePage();
  const category = data.category_uuid__toone?.data;
  const forms = [
    config?.is_attribute && { form: config.attribute_form, formData: data.attribute },
    category?.is_attribute && { form: category.attribute_form, formData: data.category_attribute },
  ].filter((form) => form !== undefined && form !== false);
  const none: TextStyle = { padding: pm(20), textAlign: 'center', color: theme.colors.quiet };
  if (!forms.length) return <Txt style={none}>{t('暂无属性信息')}</Txt>;
  return forms.map((form, index) => (
    <FormView
      key={index}
      {...form}
      containerStyle={{
        marginHorizontal: pm(10),
        borderBottomWidth: pm(0.5),
        borderBottomColor: '#e5e5e5',
      }}
      valueInputStyle={{ maxWidth: pm(250) }}
    />
  ));
}
