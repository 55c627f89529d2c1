import { appConfigBase } from '@/config/base';
import { ANDROID_UPDATE_URL, RELEASE_ID } from '@/config/build';
import { getInstallation, MMKVS, passPhoneTo, setInstallation, setNimbraState } from '@/config/device-state';
import { maskSecrets } from '@/network/mask';
import { Api, clearRegisterPromiseCache, NoAnswer } from '@/network/request';
import { setCtransData } from '@/network/translation';
import { showAlert } from '@/platform/alert';
import { openInAppBrowser } from '@/platform/links';
import type { Installation, NimbraState } from '@/records/device';
import type { Reply } from '@/records/reply';
import { MMKV_KEYS_LOGIN } from '@/toolkit/keys';
import { enableSaveLog } from '@/toolkit/log-capture';

interface LoginReply extends Reply {
  installation?: Installation;
  nimbra_state?: NimbraState;
}

interface LaunchReply extends LoginReply {
  refresh_installation?: boolean;
  ctrans_data?: Record<string, string>;
  update_version?: string;
  release_channel?: string;
}

/** An installation of this company is kept, whatever company the app is built for. */
const KEPT_COMPANY_ID = 500;

/** The next request then registers the installation anew. */
function forgetLogin() {
  MMKVS.delete(MMKV_KEYS_LOGIN.nimbraState);
  MMKVS.delete(MMKV_KEYS_LOGIN.installation);
  clearRegisterPromiseCache();
}

function keepInstallation(installation: Installation) {
  if (!setInstallation(installation)) throw new Error('设备存储失败');
}

export async function launch({ checkUpdate = true } = {}) {
  const stored = getInstallation();
  console.log('launch:currentInstallation', maskSecrets(stored));
  const keptCompanies = [KEPT_COMPANY_ID, appConfigBase.nimbraState.company.id];
  if (stored && !keptCompanies.includes(stored.company_id)) forgetLogin();

  const { data: reply } = await Api.fetch<LaunchReply>(
    'post/zovur/launch',
    { release_id: RELEASE_ID },
    { limit: 10_000 },
  );
  if (reply.status === 'error') {
    showAlert(`应用启动失败: ${reply.message || reply.message_type || '请检查网络连接'}`);
    return;
  }
  takeOver(reply);
  if (checkUpdate && reply.update_version) offerUpdate(reply.update_version);
}

function takeOver({ refresh_installation, installation, ...reply }: LaunchReply) {
  if (refresh_installation && installation) {
    const { company_id, installation_id, siteuser_token } = installation;
    keepInstallation({ company_id, installation_id, siteuser_token });
  } else if (refresh_installation) {
    forgetLogin();
  }
  if (reply.nimbra_state) setNimbraState(reply.nimbra_state);
  if (reply.ctrans_data) setCtransData(reply.ctrans_data);
  if (reply.release_channel === 'debug') enableSaveLog();
}

export function offerUpdate(version: string) {
  showAlert(
    '更新提示',
    `新版本(${version})已发布，是否立即更新？`,
    [
      { text: '暂不更新', style: 'cancel', onPress: () => console.log('Cancel Pressed') },
      { text: '立即更新', onPress: () => void openInAppBrowser(ANDROID_UPDATE_URL) },
    ],
    { cancelable: true },
  );
}

export async function reLaunch() {
  forgetLogin();
  await launch({ checkUpdate: false });
  return true;
}

/** Throws when the device could not keep the login: then nobody has signed in. */
export function appuserLogin(installation?: Installation, nimbraState?: NimbraState) {
  try {
    if (!installation || !nimbraState) throw new Error('登录信息不完整');
    setNimbraState(nimbraState);
    // Last, because its token is what counts as being signed in.
    keepInstallation(installation);
  } catch (cause) {
    throw new Error(`用户登录信息保存错误:${(cause as Error).message}`, { cause });
  }
}

export async function siteuserLogin(siteuser_token: string): Promise<LoginReply> {
  const { data: reply } = await Api.fetch<LoginReply>('post/zovur/login_by_token', { siteuser_token });
  if (reply.status === 'error') return reply;
  try {
    appuserLogin(reply.installation, reply.nimbra_state);
    return reply;
  } catch (error) {
    return { status: 'error', message: (error as Error).message };
  }
}

export async function siteuserLogout() {
  const { data: reply } = await Api.fetch<LoginReply>('post/zovur/logout');
  if (reply.unanswered) throw new NoAnswer(reply.message);
  try {
    if (reply.status !== 'success') throw new Error('服务器拒绝退出');
    appuserLogin(reply.installation, reply.nimbra_state);
    passPhoneTo();
    console.log('退出登录成功', maskSecrets(reply.installation));
    return true;
  } catch (error) {
    console.error('退出登录失败', maskSecrets(reply), error);
    return false;
  }
}
