/*
 * Draws the store's details as rows over one application and keeps no copy of them: answers are
 * read from `application`, and changes leave through the callbacks. The typed rows and the
 * delivery picker share onText, which takes a field name and gives back the setter for it. The
 * category row only calls onCategory, as the choosing happens elsewhere, and a region is handed on
 * whole. ChosenRow draws the two rows whose value is picked from a list.
 */
import { FieldRow, FieldText } from '@/blocks/components/field-row';
import { PickerWrap } from '@/blocks/components/picker-wrap';
import { RegionPicker } from '@/blocks/components/region-picker';
import { TextRow } from '@/blocks/components/text-row';
import { ListCard } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { FormChoice } from '@/records/forms';
import type { XRegion } from '@/records/region';
import type { ServerRecord } from '@/records/reply';
import type { StoreCategory } from '@/records/store';
import type { StoreApplication } from '@/records/store-application';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/**
 * The fields written as one plain string each. The address is not among them, because it changes
 * together with the region code and goes through onRegion.
 */
type TextField = 'name' | 'contact_name' | 'contact_mobile' | 'description' | 'detail' | 'delivery_type';

interface Props {
  application: StoreApplication;
  categories: readonly ServerRecord<StoreCategory>[];
  deliveries: readonly FormChoice[];
  /**
   * Called for each row during rendering, so it must only return the handler for the field and
   * change nothing itself.
   */
  onText: (field: TextField) => (text: string) => void;
  onCategory: Handler;
  onRegion: (region: XRegion) => void;
}

/** What customers are told of the store, and how the tenant reaches its merchant. */
export function StoreInfoCard({ application, categories, deliveries, onText, onCategory, onRegion }: Props) {
  const { t } = usePage();
  const s = useStyles();
  // category_uuid and delivery_type hold keys, and the names on show are looked up in the lists at
  // each render. A key that its list lacks shows as not chosen. An empty address makes the region
  // picker's value null, whatever adcode holds.
  const { category_uuid, address, adcode, delivery_type } = application;
  // Takes the value and the setter from the same field name, so a row cannot show one field and
  // change another.
  const textRow = (field: TextField, label: string, placeholder: string) => (
    <TextRow
      mode="input"
      label={t(label)}
      labelStyle={s.label}
      placeholder={t(placeholder)}
      valueInputStyle={s.typed}
      value={application[field]}
      onChange={onText(field)}
    />
  );
  return (
    <ListCard title="店铺信息">
      <Txt style={s.hint}>{t('请仔细填写店铺信息，以免影响审核结果')}</Txt>
      {textRow('name', '店铺名称', '请输入店铺名称')}
      <Press onClick={onCategory}>
        <ChosenRow
          label="主营类目"
          placeholder="请选择主营类目"
          value={categories.find(({ uuid }) => uuid === category_uuid)?.data.name}
        />
      </Press>
      {textRow('contact_name', '联系人姓名', '请输入联系人姓名')}
      {textRow('contact_mobile', '联系人电话', '请输入联系人手机号')}
      {textRow('description', '店铺简介', '请输入店铺简介')}
      <RegionPicker
        label={t('所在地区')}
        labelStyle={s.label}
        valueStyle={s.chosen}
        placeholder={t('选择地区')}
        value={address ? { adcode, summary: address } : null}
        onChange={onRegion}
      />
      {textRow('detail', '详细地址', '请输入详细地址')}
      <PickerWrap
        range={deliveries.map(({ key, name }) => ({ value: key, label: t(name) }))}
        value={delivery_type}
        onChange={onText('delivery_type')}
      >
        <ChosenRow
          label="发货方式"
          placeholder="请选择发货方式"
          value={deliveries.find(({ key }) => key === delivery_type)?.name}
        />
      </PickerWrap>
    </ListCard>
  );
}

interface ChosenProps {
  label: string;
  placeholder: string;
  /**
   * The name before translation. It is undefined while nothing is chosen or the stored key has no
   * match, and the row then has only its placeholder to offer.
   */
  value?: string;
}

/** A value that a tap on the row lets the member choose. */
function ChosenRow({ label, placeholder, value }: ChosenProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <FieldRow label={t(label)} labelStyle={s.label} valueStyle={s.chosen}>
      <FieldText lines={1} placeholder={t(placeholder)} style={s.chosenText}>
        {value && t(value)}
      </FieldText>
      <Icon name="chevron-right" size={pm(10)} color={theme.colors.quiet} />
    </FieldRow>
  );
}

const useStyles = partStyles((pm) => ({
  hint: { fontSize: pm(11), color: theme.colors.quiet },
  label: { width: pm(75) },
  typed: { textAlign: 'right' },
  chosen: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: pm(3) },
  chosenText: { flexShrink: 1 },
}));
