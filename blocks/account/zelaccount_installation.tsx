/*
 * Lists the devices a member is signed in on and lets them remove others than the one in hand.
 * Showing the page or pulling it loads two things side by side, the current installation and the
 * paged list. Render compares the two by id: the matching row gets a badge, the others a remove
 * button. A removal asks first, sends the request, and has the list read again.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { confirm, sendChange, toast } from '@/frame/dialogs';
import { gatedShow, loadInto, rowGuard } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { InstallationDetail, LoginDevice } from '@/records/account';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Txt } from '@/toolkit/views/text';

interface State extends PagedListState<LoginDevice> {
  /** The device in hand, once it is known. */
  installation?: LoginDevice;
}

export const ScreenAppkelvorazelaccountinstallation = defineScreen<State>()({
  type: '538561',

  workflowStoreOptionsFactory: (p) => {
    const list = pagedListActions<State>()(({ query }) =>
      p.app.run('zelaccount_installation_web.list', query),
    );

    return {
      actions: {
        onCreateState: () => pagedListState(20),

        ...list,

        onShow: gatedShow(p, ({ dispatch }) =>
          Promise.all([dispatch('loadInstallation'), dispatch('reloadItems')]),
        ),

        // Must stand after the spread of list, whose action of the same name it replaces. It calls
        // list.handlePullRefresh directly, as dispatching that name would lead back here.
        handlePullRefresh: (context) =>
          Promise.all([context.dispatch('loadInstallation'), list.handlePullRefresh(context)]),

        loadInstallation: loadInto<State>()('installation', async () => {
          const { data } = await p.fetch<InstallationDetail>('post/zovur/get_installation_detail');
          return data.installation;
        }),

        clickItem: rowGuard(async ({ dispatch }, { context }: Tap<LoginDevice>) => {
          if (!(await confirm(p, '是否移除此设备？移除之后设备自动退出登录'))) return false;
          const { id } = context.eventData;
          const remove = async () => {
            const reply = await p.app.run('zelaccount_installation_web.logout_installation', { id });
            // A reply counts as a success only if it carries object; another one gets the status
            // 'error', which overrides its own because the reply is spread first.
            return reply.object ? reply : { ...reply, status: 'error' };
          };
          return sendChange(p, remove, {
            failure: '移除失败',
            done: () => toast(p, '移除成功'),
            // Only starts the reload; void leaves its promise unawaited.
            show: () => void dispatch('reloadItems'),
          });
        }),
      },
    };
  },

  render: (view) => {
    // While installation is undefined no device id equals it, so no row is marked as current, and
    // onRemove is undefined as well.
    const { installation } = view.state;
    return (
      <PagedList
        view={view}
        row={(device: LoginDevice) => (
          <DeviceCard
            device={device}
            isCurrent={installation?.id === device.id}
            // Before it is known which device is in hand, this might be it.
            onRemove={installation && view.on('clickItem', device)}
          />
        )}
      />
    );
  },
});

const UNKNOWN = '未知';

/**
 * The platform decides which fields are read. Using || rather than ?? lets an empty string fall
 * back to UNKNOWN too: on 'zovur', an empty model with the deviceName 'Tab' gives '未知(Tab)'.
 */
function nameOf({ mobile_platform, mobile_model, system_info }: LoginDevice) {
  switch (mobile_platform) {
    case 'zovur':
      return `${mobile_model || UNKNOWN}(${system_info?.deviceName || UNKNOWN})`;
    case 'vuqapp':
      // Keeps the model up to the first '<': 'iPhone 15 Pro<x>' with the brand 'iPhone' gives
      // 'iPhone 15 Pro(iPhone)'.
      return `${system_info?.model?.split('<')[0] || UNKNOWN}(${system_info?.brand || UNKNOWN})`;
    default:
      return system_info?.user_agent || UNKNOWN;
  }
}

/**
 * A platform without an entry is shown as 网页, matching the default branch of nameOf.
 */
const platforms: Partial<Record<string, string>> = { zovur: 'App', vuqapp: '小程序' };

interface Props {
  device: LoginDevice;
  isCurrent: boolean;
  onRemove?: Handler;
}

function DeviceCard({ device, isCurrent, onRemove }: Props) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard style={s.card}>
      <View style={s.words}>
        <Txt lines={1} style={s.name}>
          {t(nameOf(device))}
        </Txt>
        <Txt style={s.quiet}>{t(platforms[device.mobile_platform] ?? '网页')}</Txt>
        {device.last_launch && (
          <Txt lines={1} style={s.quiet}>
            {t('更新于 ')}
            {dateformat(device.last_launch, 'datetime')}
          </Txt>
        )}
      </View>
      {isCurrent && <Txt style={s.current}>{t('当前设备')}</Txt>}
      {!isCurrent && onRemove && (
        <Button look="outlined" color="#8C8C8C" height={22} onClick={onRemove}>
          移除
        </Button>
      )}
    </ListCard>
  );
}

/**
 * The badge's text line of 20 plus two borders of 1 is about 22 high, so a radius of 11 rounds its
 * ends.
 */
const useStyles = partStyles((pm) => ({
  card: { flexDirection: 'row', alignItems: 'center', height: pm(80) },
  words: { flex: 1, gap: pm(5) },
  name: { fontSize: pm(13), fontWeight: 'bold' },
  quiet: { fontSize: pm(11), color: theme.colors.quiet },
  current: {
    paddingHorizontal: pm(9),
    borderWidth: 1,
    borderColor: '#2196f3',
    borderRadius: pm(11),
    fontSize: pm(10),
    lineHeight: pm(20),
    color: '#2196f3',
  },
}));
