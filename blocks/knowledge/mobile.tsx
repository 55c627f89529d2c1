/*
 * Shows a large phone icon and a button that calls the number given in the page's query. There is
 * no state and no request to the server.
 */
import { View } from 'react-native';

import { Button } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Scroll } from '@/toolkit/views/scroll';

export const ScreenAppkelvoramobile = defineScreen()({
  type: '568386',

  // The number is passed on as it came, so whoever opens this page has to put `mobile` into the
  // query.
  workflowStoreOptionsFactory: (p) => ({
    actions: { contact: () => p.makePhoneCall({ phoneNumber: p.query.mobile }) },
  }),

  // The circle is round because its radius exceeds half its side: the icon of 72 with 34 of
  // padding around it makes 140, half of that is 70, and the radius is 80.
  createStyles: (pm) => ({
    page: { flex: 1 },
    column: { alignItems: 'center', gap: pm(34), paddingTop: pm(40) },
    welcome: {
      width: pm(280),
      height: pm(210),
      alignItems: 'center',
      justifyContent: 'center',
    },
    circle: {
      padding: pm(34),
      borderRadius: pm(80),
      backgroundColor: '#ffe3e4',
    },
  }),

  render: ({ on, s, pm }) => (
    <Scroll showScrollbar style={s.page} contentStyle={s.column}>
      <View style={s.welcome}>
        <View style={s.circle}>
          <Icon name="phone" size={pm(72)} color={theme.colors.accent} />
        </View>
      </View>
      <Button width={280} height={40} onClick={on('contact')}>
        联系作者
      </Button>
    </Scroll>
  ),
});
