/*
 * Draws the input rows of an invoice title and keeps no state of its own: values come in through
 * `receipt`, and edits go out through `onType` and `onText`. The constant tables describe the
 * rows, and their `field` names double as keys into the record. `newReceipt` is the blank record
 * to start from.
 */
import { View } from 'react-native';

import { FieldRow } from '@/blocks/components/field-row';
import { TextRow } from '@/blocks/components/text-row';
import { ChoicePills } from '@/blocks/shared/form/choice-pills';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Receipt } from '@/records/receipt';
import { theme } from '@/toolkit/theme';

/**
 * One object shared by whoever starts a form from it, so copy it and don't change it in place. The
 * application store spreads a saved title over it, and keys that the title lacks then fall back to
 * these blanks.
 */
export const newReceipt: Receipt = {
  siteuser_id: null,
  type: 'person',
  name: '',
  code: '',
  address: '',
  mobile: '',
  bank: '',
  account: '',
  email: '',
  _resource_uri: 'db.dataset.data?table_name=receipt',
};

const types = [
  { id: 'person', name: '个人' },
  { id: 'unit', name: '单位' },
] as const;

const name = { field: 'name', label: '发票抬头', placeholder: '填写发票抬头' } as const;
const email = { field: 'email', label: '接收邮箱', placeholder: '填写接收邮箱' } as const;
const unitFields = [
  { field: 'code', label: '单位税号', placeholder: '填写纳税人识别号' },
  { field: 'address', label: '单位地址', placeholder: '填写单位地址' },
  { field: 'mobile', label: '电话号码', placeholder: '填写电话号码' },
  { field: 'bank', label: '开户银行', placeholder: '填写开户银行' },
  { field: 'account', label: '银行账户', placeholder: '填写银行账户' },
] as const;

/**
 * Built from the literals that `as const` keeps, so a row added to `unitFields` widens this type
 * by itself.
 */
type TextField = (typeof name | typeof email | (typeof unitFields)[number])['field'];

interface Props {
  receipt: Receipt;
  /** Persons tell their e-mail address too, not only units. */
  asksForEmail?: boolean;
  onType: (type: Receipt['type']) => void;
  /**
   * Called with a field while rendering, it gives the handler for that one row.
   */
  onText: (field: TextField) => (text: string) => void;
}

/** Whom an invoice is made out to. */
export function ReceiptForm({ receipt, asksForEmail, onType, onText }: Props) {
  const { t } = usePage();
  const s = useStyles();
  const isUnit = receipt.type === 'unit';
  // A person sees one row, or two with `asksForEmail`; a unit sees seven: name, the five unit
  // fields and e-mail. Hiding rows clears nothing that was typed in them.
  const fields = [name, ...(isUnit ? unitFields : []), ...(isUnit || asksForEmail ? [email] : [])];
  return (
    <View style={s.form}>
      <FieldRow label={t('抬头类型')} labelTextStyle={s.label}>
        <ChoicePills choices={types} chosen={receipt.type} onChange={onType} />
      </FieldRow>
      {fields.map(({ field, label, placeholder }) => (
        <TextRow
          key={field}
          mode="input"
          label={t(label)}
          labelTextStyle={s.label}
          placeholder={t(placeholder)}
          value={receipt[field]}
          onChange={onText(field)}
        />
      ))}
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  form: { backgroundColor: theme.colors.card, paddingHorizontal: pm(10) },
  label: { color: theme.colors.quiet },
}));
