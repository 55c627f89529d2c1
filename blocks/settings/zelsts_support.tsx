/*
 * Shows the hours of customer service and a button that calls it. The page keeps no state; its one
 * action hands the number from the build configuration to the phone.
 */
import { View } from 'react-native';

import { Button } from '@/blocks/shared/page/button';
import { SUPPORT_MOBILE } from '@/config/build';
import { defineScreen } from '@/frame/define-screen';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

export const ScreenAppkelvorazelstssupport = defineScreen<object>()({
  type: '541240',

  // The number is fixed by the build, so the call needs no request to the server first.
  workflowStoreOptionsFactory: (p) => ({
    actions: { contact: () => p.makePhoneCall({ phoneNumber: SUPPORT_MOBILE }) },
  }),

  // The radius of `welcome` is half its side, 70 of 140, which makes it a circle; change them
  // together.
  createStyles: (pm) => ({
    page: { flex: 1 },
    content: { alignItems: 'center', gap: pm(30), paddingTop: pm(60), paddingBottom: pm(30) },
    welcome: {
      alignItems: 'center',
      justifyContent: 'center',
      width: pm(140),
      height: pm(140),
      borderRadius: pm(70),
      backgroundColor: '#ffe3e4',
    },
    hours: { paddingHorizontal: pm(20), fontSize: pm(12), textAlign: 'center' },
  }),

  // The hours are passed through `t` here, while the button gets its plain label.
  render: ({ on, pm, s, t }) => (
    <Scroll showScrollbar style={s.page} contentStyle={s.content}>
      <View style={s.welcome}>
        <Icon name="headset" size={pm(70)} color={theme.colors.accent} />
      </View>
      <Txt style={s.hours}>{t('客服工作时间：工作日 08:00 至 20:00')}</Txt>
      <Button onClick={on('contact')}>联系客服</Button>
    </Scroll>
  ),
});
