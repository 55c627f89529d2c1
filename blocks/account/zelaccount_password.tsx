/*
 * Resets the password by a code sent to the member's bound phone. Render branches on
 * siteuser.mobile: with a number it shows the shared number form with two password fields, without
 * one a hint and a button to the binding page. State extends that of the number form, so
 * numberActions and NumberForm work on it unchanged.
 */
import { View } from 'react-native';

import { Button } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { busyGuard } from '@/frame/guards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

import {
  finish,
  numberActions,
  NumberForm,
  numberOf,
  numberState,
  PasswordField,
  type NumberState,
} from './bound-number';

interface State extends NumberState {
  password: string;
  password2: string;
}

export const ScreenAppkelvorazelaccountpassword = defineScreen<State>()({
  type: '538565',
  // Reads siteuser with ?. so that the title can be worked out before it is loaded; until then,
  // and without a number, the title stays empty.
  navBar: ({ state }) => ({ title: state.siteuser?.mobile ? '重置密码' : '' }),
  ground: theme.colors.card,
  needs: ['siteuser'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // numberState is copied into a new object, so the password fields are not added to the
      // shared constant.
      onCreateState: () => ({ ...numberState, password: '', password2: '' }),

      ...numberActions(p, (mobile) =>
        p.fetch('post/capi_company_account/send_siteuser_reset_token', { mobile }),
      ),

      confirm: busyGuard(({ state }) => {
        const { code, password, password2 } = state;
        // The first entry goes out as password1. Both are sent, so the server gets the repetition
        // as well.
        const request = { code, mobile: numberOf(state), password1: password, password2 };
        // Unlike the binding of a number, no check function is passed along, so finish has only
        // the request to go by.
        return finish(p, p.fetch('post/capi_company_account/reset_password_by_mobile', request), '重置成功');
      }),
    },
  }),

  render: ({ state, p, on, set }) =>
    state.siteuser.mobile ? (
      <NumberForm
        state={state}
        onCode={set('code')}
        onSend={on('sendCode')}
        action="重置密码"
        onConfirm={on('confirm')}
      >
        <PasswordField placeholder="新密码" value={state.password} onChange={set('password')} />
        <PasswordField placeholder="确认新密码" value={state.password2} onChange={set('password2')} />
      </NumberForm>
    ) : (
      <NoNumber onBind={() => p.app.goToPappUrl('zelaccount_bindmobile')} />
    ),
});

function NoNumber({ onBind }: { onBind: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.page}>
      <Icon name="phone" size={pm(68)} color="#dddddd" />
      <Txt lines={1} style={s.hint}>
        {t('您的账号尚未绑定手机')}
      </Txt>
      <Button height={30} color={theme.colors.brand} onClick={onBind}>
        前往绑定手机
      </Button>
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    gap: pm(15),
    paddingTop: pm(100),
  },
  hint: { fontSize: pm(12), color: theme.colors.quiet },
}));
