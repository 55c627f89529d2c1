/*
 * Shows the app's name, version and registration number, and lets a member check for an update.
 * The render binds its presses to actions by name with `on`; the actions reach the server, the
 * dialogs and the browser through `p`. The only state is the count of taps on the version, which
 * wraps round to zero and so needs no reset.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { APP_ICON_KEY, APP_NAME, ICP_SITE_URL } from '@/config/build';
import { defineScreen } from '@/frame/define-screen';
import { tellNoAnswer, toast } from '@/frame/dialogs';
import { busyGuard } from '@/frame/guards';
import { offerUpdate } from '@/network/session';
import type { InstallationDetail } from '@/records/account';
import { theme } from '@/toolkit/theme';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  /** Taps on the version: ten open the debug console. */
  clickCount: number;
}

export const ScreenAppkelvoraabout = defineScreen<State>()({
  type: '316710',
  navBar: { title: '关于' },
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ clickCount: 0 }),

      showBrisco({ state, commit }) {
        // Runs from 0 to 9: a count of 8 becomes 9 and ends below, a count of 9 becomes 10 % 10 =
        // 0 and opens the console. The next ten taps do so again.
        const clickCount = (state.clickCount + 1) % 10;
        commit('setState', { 'state.clickCount': clickCount });
        if (clickCount) return;
        p.showBrisco();
        toast(p, '已开启调试');
      },

      /** The server compares the versions; an app from a market is updated there. */
      checkUpdate: busyGuard(async () => {
        const { data } = await p.fetch<InstallationDetail>('post/zovur/get_installation_detail', {
          release_id: p.getReleaseInfo().releaseId,
        });
        const tell = (content: string) =>
          p.showModal({ title: '提示', content, confirmText: '我知道了', showCancel: false });
        // Has to come first: a reply that never arrived has no settings either, and would be told
        // as a wrong configuration.
        if (data.unanswered) return tellNoAnswer(p);
        // The market address below takes its package name from these settings, so they are checked
        // before it.
        if (!data.appsettings) return tell('应用配置错误');
        const { appsettings, release, update_version } = data;
        // Without a release there is nothing to compare or open, and the tap ends silently.
        if (!release) return undefined;
        // Any channel but `self` goes to the market, whether or not the server named a newer
        // version.
        if (release.channel !== 'self')
          return p.openURL({ url: `market://details?id=${appsettings.package_name}` });
        // Only a `self` release gets here. An `update_version` such as 26.1.1 is offered; an empty
        // or missing one means that the app is up to date.
        return update_version ? offerUpdate(update_version) : tell('已经是最新版本了');
      }),

      checkICP: () => p.openURL({ url: ICP_SITE_URL }),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1, alignItems: 'center' },
    room: { flex: 1, alignSelf: 'stretch' },
    app: { alignItems: 'center', gap: pm(12), paddingTop: pm(60) },
    logo: { width: pm(100), height: pm(100), borderRadius: pm(24) },
    name: { fontSize: pm(16), fontWeight: 'bold' },
    small: { fontSize: pm(12) },
    line: { flexDirection: 'row', alignItems: 'baseline', padding: pm(6) },
    link: { fontSize: pm(12), color: '#576b95' },
    rights: { paddingVertical: pm(8), fontSize: pm(10), color: theme.colors.quiet },
  }),

  render: ({ p, on, s, t }) => {
    // `icp` may be empty, and then its whole line is left out. The `!!` below matters: a bare
    // empty string inside a `View` would count as text outside a text element.
    const { releaseVersion, icp } = p.getReleaseInfo();
    return (
      <View style={s.page}>
        <Scroll style={s.room} contentStyle={s.app}>
          <Picture source={qiniu(APP_ICON_KEY, 'g,600,300')} style={s.logo} />
          <Txt style={s.name}>{t(APP_NAME)}</Txt>
          <Press style={s.line} onClick={on('showBrisco')}>
            <Txt style={s.small}>{t('版本：')}</Txt>
            <Txt style={s.small}>{t(releaseVersion)}</Txt>
          </Press>
        </Scroll>
        <Press style={s.line} onClick={on('checkUpdate')}>
          <Txt style={s.link}>{t('检查更新')}</Txt>
        </Press>
        {!!icp && (
          <View style={s.line}>
            <Txt style={s.small}>{t('APP 备案编号：')}</Txt>
            <Txt style={s.small}>{t(icp)} </Txt>
            <Press onClick={on('checkICP')}>
              <Txt style={s.link}>{t('查询')}</Txt>
            </Press>
          </View>
        )}
        <Txt style={s.rights}>{['Copyright', '©', p.config.company.name, '版权所有'].map(t).join(' ')}</Txt>
      </View>
    );
  },
});
