/*
 * Holds what the pages that verify members have in common: the gate that decides who gets to see
 * the form, and the card and inputs that the form is made of. The gate loads the member into the
 * page's state, or tells somebody already verified so and leaves. The page then wraps its
 * LabelInput rows in a HeroCard and passes in what the button does. No form data is kept here;
 * values and changes pass straight through to the page.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TextRow } from '@/blocks/components/text-row';
import { FormPage } from '@/blocks/shared/form/form-page';
import { loadMember } from '@/blocks/shared/member/member';
import { Button } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { leaveAfter, toast } from '@/frame/dialogs';
import { loadInto } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Customer } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

export interface VerifiedState {
  /** Somebody who has yet to prove who they are. */
  member: ServerRecord<Customer> | null;
}

/** Loads the member of a page on which members are verified. Whoever has been already is told so, and leaves. */
export const verifiedGate = (p: ZovurVuqProxy) =>
  loadInto<VerifiedState>()('member', async () => {
    // Loaded anew each time the gate runs, so a verification that has succeeded since is noticed.
    const member = await loadMember(p, 'zeluser_member_web');
    // A missing member takes this way too, since the optional chain gives undefined: no toast, no
    // leaving, and null is handed on as undefined.
    if (!member?.data.zelbaidu_is_identify) return member ?? undefined;
    toast(p, '您已实名认证');
    // The loader ends only after the pause and the leaving, and then gives undefined, so a
    // verified member is not handed to the page as one who still has to fill in the form.
    await leaveAfter(p, 1000);
    return undefined;
  });

interface HeroProps {
  /**
   * Given untranslated, like the note: the card passes both through t, so a caller must not do so
   * first.
   */
  title: string;
  /** What becomes of what the member tells. */
  note: string;
  /**
   * Goes to the button as it is. The card does not look at the rows, so checking them is up to the
   * page.
   */
  onVerify: Handler;
  children: ReactNode;
}

/** A form in a card, which begins on the coloured head of its page. */
export function HeroCard({ title, note, onVerify, children }: HeroProps) {
  // The icons take their size as a prop and not from the styles, which is why pm is needed here as
  // well.
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <FormPage bar={null}>
      <View style={s.head}>
        <View style={s.emblem}>
          <Icon name="shield" size={pm(110)} color="rgba(255, 255, 255, 0.18)" />
        </View>
        <Txt fitted lines={1} style={s.title}>
          {t(title)}
        </Txt>
        <Txt fitted lines={1} style={s.subtitle}>
          {t('更加真实，更受欢迎')}
        </Txt>
      </View>
      <Card style={s.card}>
        <Txt fitted lines={1} style={s.band}>
          {t('请您使用有效信息认证')}
        </Txt>
        <View style={s.rows}>
          {children}
          <Button width={270} onClick={onVerify}>
            立即认证
          </Button>
        </View>
      </Card>
      <View style={s.note}>
        <Icon name="lock" size={pm(12)} color={theme.colors.quiet} />
        <Txt fitted lines={2} style={s.noteText}>
          {t(note)}
        </Txt>
      </View>
    </FormPage>
  );
}

interface InputProps {
  label: string;
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
}

/**
 * A text row in the look of the hero card. It keeps no text itself: the value has to come from the
 * state that onChange writes to. Label and placeholder are translated here, as the card does with
 * its title.
 */
export function LabelInput({ label, placeholder, value, onChange }: InputProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <TextRow
      mode="input"
      label={t(label)}
      placeholder={t(placeholder)}
      value={value}
      containerStyle={s.field}
      labelStyle={s.label}
      onChange={onChange}
    />
  );
}

/**
 * The card is pulled up by 45 over a head that is 130 high. With 22 of padding on top, 130 - 22 -
 * 45 leaves 63 for title, gap and subtitle, and whatever is taller slides under the card. The rows
 * are centred for the sake of the button, so a field needs its own stretch to fill the width. The
 * fixed label width makes the inputs begin at the same place.
 */
const useStyles = partStyles((pm) => ({
  head: {
    height: pm(130),
    paddingTop: pm(22),
    paddingHorizontal: pm(20),
    gap: pm(6),
    overflow: 'hidden',
    ...gradient('135deg', ...theme.accentGradient),
  },
  emblem: { position: 'absolute', top: pm(5), right: pm(10) },
  title: { fontSize: pm(20), fontWeight: 'bold', color: '#ffffff' },
  subtitle: { fontSize: pm(12), color: '#ffffff' },

  card: { marginTop: -pm(45), marginHorizontal: pm(10), overflow: 'hidden' },
  band: {
    paddingHorizontal: pm(15),
    fontSize: pm(12),
    lineHeight: pm(36),
    fontWeight: 'bold',
    backgroundColor: '#fff3f4',
  },
  rows: { alignItems: 'center', padding: pm(15), gap: pm(10) },
  field: {
    alignSelf: 'stretch',
    minHeight: pm(42),
    paddingHorizontal: pm(12),
    borderRadius: pm(8),
    backgroundColor: '#f6f6f6',
  },
  label: { width: pm(70) },

  note: { flexDirection: 'row', gap: pm(5), padding: pm(15) },
  noteText: { flex: 1, fontSize: pm(10), lineHeight: pm(14), color: theme.colors.quiet },
}));
