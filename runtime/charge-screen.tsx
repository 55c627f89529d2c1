/*
 * Loads a charge, pays it through Alipay or WeChat and then leaves the page. Opening the screen
 * and pressing the button start the same run, which stops at the first step that fails.
 * `loadCharge` and the two payment functions tell the member about their failures themselves and
 * return undefined or false, so the screen only has to decide whether to go on.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { pm, priceformat } from '@/api/filters';
import { Api } from '@/network/request';
import { useCtrans } from '@/network/translation';
import { showAlert } from '@/platform/alert';
import { payWithAlipay } from '@/platform/alipay';
import { WeChat } from '@/platform/wechat';
import type { ChargeData, ChargeReply } from '@/records/payment';
import { goToHrefFactory, navigateBackFactory, type Navigation } from '@/runtime/href';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  route: { params?: { id?: string; order_id?: string } };
  navigation: Navigation;
}

/** So long the good news stays before the next page comes. */
const BEFORE_RETURN = 1000;

/** Pays one charge of the tenant's server as soon as it opens, then goes on to the page that the charge names. */
export function ChargeScreen({ route, navigation }: Props) {
  const { t } = useCtrans();
  const [text, setText] = useState('加载中...');
  const [busy, setBusy] = useState(false);
  // A ref changes at once, while `busy` reaches the button only with the next render; two quick
  // taps could otherwise both start a payment.
  const running = useRef(false);

  const payAndLeave = async () => {
    // Asked for anew on each attempt, so a charge that the server by then reports as paid is not
    // paid twice.
    const data = await loadCharge(route.params);
    if (!data) return;
    setText(String(priceformat(data.charge.amount, 'cnyint')));
    // After a failure the amount stays on the page and the button can start another attempt.
    if (!(await pay(data))) return;
    setText('支付成功，跳转中...');
    await new Promise((resolve) => {
      setTimeout(resolve, BEFORE_RETURN);
    });
    // Whoever has left meanwhile stays where they are.
    if (!navigation.isFocused()) return;
    // Replacing this page keeps the way back from leading to a charge that is already paid.
    const next = data.charge.vuqapp_return_url;
    if (next) goToHrefFactory(navigation)(next, { redirectTo: true });
    else navigateBackFactory(navigation)();
  };

  /** One payment at a time, until the page is left. */
  const run = async () => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    // The cleanup also follows an early return or a rejection; without it the button would stay
    // disabled.
    await payAndLeave().finally(() => {
      running.current = false;
      setBusy(false);
    });
  };

  // Keeps the `run` of the first render, so the effect needs no dependencies and does not pay
  // again after each render.
  const start = useRef(run);
  useEffect(() => void start.current(), []);

  return (
    <View style={styles.page}>
      <Txt style={styles.text}>{t(text)}</Txt>
      <Press disabled={busy} style={[styles.button, busy && styles.busy]} onClick={run}>
        <Txt style={styles.label}>{t('立即支付')}</Txt>
      </Press>
    </View>
  );
}

/** Gives a charge that can be paid; otherwise the member learns why not. */
async function loadCharge({ id, order_id }: NonNullable<Props['route']['params']> = {}) {
  const kwargs = { charge_id: id, order_id };
  // A rejected request becomes an empty reply, which has no status and so ends in the network
  // message below.
  const { data } = await Api.fetch<ChargeReply>('get/zovur/get_zovur_charge_data', kwargs).catch(
    (): { data: ChargeReply } => ({ data: {} }),
  );
  const { status, message, message_data, object } = data;
  if (status !== 'success' || !object) {
    const details = message_data ? `\n${JSON.stringify(message_data)}` : '';
    showAlert(`支付数据获取错误: ${message || '网络异常，请稍后重试'}${details}`);
  } else if (object.charge.paid) showAlert('订单已支付无需重复支付');
  else if (!object.app_pay_url && !object.app_pay_params) showAlert('获取支付链接失败');
  else return object;
  return undefined;
}

/** True once the money is on its way. */
const pay = ({ app_pay_url, app_pay_params }: ChargeData) =>
  app_pay_url ? payByAlipay(app_pay_url) : payByWeChat(app_pay_params!);

/**
 * Keyed by `resultStatus`. Number keys of an object are text, so the status '6001' finds the entry
 * 6001; a status without an entry gets the general message.
 */
const alipayFailures: Partial<Record<string, string>> = {
  8000: '正在处理中',
  4000: '操作失败，请重新支付',
  5000: '重复请求',
  6001: '用户中途取消，请重新支付',
  6002: '网络连接出错，请重新支付',
};

async function payByAlipay(order: string) {
  try {
    const { resultStatus } = await payWithAlipay(order);
    // Any other status, even that of a payment still in progress, returns false and keeps the
    // member on this page.
    const isPaid = resultStatus === '9000';
    showAlert(isPaid ? '支付成功！' : (alipayFailures[resultStatus] ?? '未知错误请重试'));
    return isPaid;
  } catch (error) {
    showAlert(`支付宝APP支付失败: ${String(error)}`);
    return false;
  }
}

async function payByWeChat(params: NonNullable<ChargeData['app_pay_params']>) {
  try {
    // Checked in a `try` of its own, so that a failing check is told apart from a failing payment
    // and `pay` is not called after it.
    if (!(await WeChat.isWXAppInstalled())) {
      showAlert('支付失败', '请先安装微信 App 后再使用微信支付');
      return false;
    }
  } catch (error) {
    const { stack } = error as Error;
    showAlert('微信支付失败', `微信 SDK 检测失败，请重试: ${String(error)} stack:${stack}`);
    return false;
  }
  try {
    const { type, errCode, errStr } = await WeChat.pay({
      partnerId: params.partnerid,
      prepayId: params.prepayid,
      nonceStr: params.noncestr,
      timeStamp: params.timestamp,
      package: params.package,
      sign: params.sign,
    });
    // Both must hold: a payment response with the code -2 returns false, and its alert ends in
    // "(-2)".
    const isPaid = type === 'PayReq.Resp' && errCode === 0;
    if (isPaid) showAlert('支付成功', '微信支付成功');
    else showAlert('微信支付失败', `微信支付失败: ${errStr}(${errCode})`);
    return isPaid;
  } catch {
    showAlert('微信支付失败', '微信支付失败，请重试');
    return false;
  }
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(30),
    paddingBottom: pm(80),
    backgroundColor: theme.colors.page,
  },
  text: { fontSize: pm(22), fontWeight: 'bold', textAlign: 'center' },
  button: {
    width: pm(200),
    height: pm(40),
    borderRadius: pm(20),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.accent,
  },
  busy: { opacity: 0.4 },
  label: { fontSize: pm(14), fontWeight: 'bold', color: '#ffffff' },
});
