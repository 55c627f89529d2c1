import type { ReactNode } from 'react';
import { View } from 'react-native';

import { NumberRow } from '@/blocks/components/number-row';
import { Button } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

type Typed = number | string;

interface Props {
  /** A `BalanceBand` that tells what the member has, once it is known. */
  band: ReactNode;
  /** The friend's number, as the field reports it. */
  mobile: Typed | null;
  onMobile: (mobile: Typed) => void;
  /** What to know before it is given away. */
  hint: string;
  submit: string;
  onSubmit: Handler;
  /** More rows of the form. */
  children?: ReactNode;
}

/** Gives something to the friend who has a certain number. */
export function GiftPage({ band, mobile, onMobile, hint, submit, onSubmit, children }: Props) {
  const { p, t } = usePage();
  const s = useStyles();
  return (
    <Scroll style={s.page}>
      {band}
      <Card title="基础信息" icon="gift" style={[s.card, !band && s.alone]}>
        <GiftField label="好友手机号" placeholder="请输入手机号" value={mobile} onChange={onMobile} />
        {children}
        <Txt style={s.hint}>{t(hint)}</Txt>
      </Card>
      <View style={s.buttons}>
        <Button width={260} height={32} onClick={onSubmit}>
          {submit}
        </Button>
        <Press style={s.back} onClick={() => p.navigateBack()}>
          <Txt style={s.backText}>{t('返回')}</Txt>
        </Press>
      </View>
    </Scroll>
  );
}

/** The friend's number as it was typed; the member is told of one that cannot be right. */
export function friendNumber(p: ZovurVuqProxy, typed: Typed | null) {
  const mobile = String(typed ?? '');
  if (/^1\d{10}$/.test(mobile)) return mobile;
  p.alert('提示', '请填写正确的手机号');
  return undefined;
}

interface FieldProps {
  label: string;
  placeholder: string;
  value: Typed | null;
  onChange: (value: Typed) => void;
}

export function GiftField({ label, placeholder, value, onChange }: FieldProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <NumberRow
      mode="input"
      label={t(label)}
      placeholder={t(placeholder)}
      labelStyle={s.label}
      labelTextStyle={s.labelText}
      valueInputStyle={s.value}
      value={value}
      onChange={onChange}
    />
  );
}

const useStyles = partStyles((pm) => ({
  page: { flex: 1 },
  card: { width: pm(280), alignSelf: 'center', marginTop: -pm(20), padding: pm(12), gap: pm(6) },
  alone: { marginTop: pm(10) },
  label: { width: pm(80) },
  labelText: { color: '#666666' },
  value: { textAlign: 'right' },
  hint: { fontSize: pm(10), lineHeight: pm(16), color: theme.colors.quiet },
  buttons: { alignItems: 'center', marginTop: pm(25), gap: pm(6) },
  back: { padding: pm(10) },
  backText: { fontSize: pm(12), color: theme.colors.quiet },
}));
