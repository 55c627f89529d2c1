import { act } from '@testing-library/react-native';

import { showCustomShowModal } from '@/api/overlay-requests';
import { RuntimeApi } from '@/api/runtime-api';
import { ModalManager } from '@/api/slides';
import { wait } from '@/frame/guards';
import { gone, openPage, see, tap } from '@/testing/phone';

const { alert, showModal, showToast, showLoading, hideLoading, hideToast } = RuntimeApi;
const run = (step: () => unknown) => act(() => void step());

test('overlays show whatever they get as text, and one that cannot be drawn takes nothing else along', async () => {
  await openPage('about');
  const record = { code: 7 } as unknown as string;
  const question = { title: record, content: record };
  const overlays: [show: () => unknown, end: string | (() => unknown)][] = [
    [() => alert(record), '确定'],
    [() => alert('提示', record), '确定'],
    [() => showModal(question), '确认'],
    [() => showModal({ ...question, styleType: 'wechat' }), '确认'],
    [() => showToast({ title: record }), hideToast],
    [() => showLoading({ title: record }), hideLoading],
    [() => showLoading({ title: record, mask: true }), hideLoading],
    [() => ModalManager.showLoading({ title: record }), ModalManager.hideLoading],
  ];
  for (const [show, end] of overlays) {
    run(show);
    await see('{"code":7}');
    if (typeof end === 'string') await tap(end);
    else run(end);
    await gone('{"code":7}');
  }

  jest.spyOn(console, 'error').mockImplementation();
  const render = () => {
    throw new Error('broken');
  };
  run(() => showCustomShowModal(true, { render }));
  await see('返回');
  await act(() => wait(1100));
  run(() => showCustomShowModal(true, { title: '还在' }));
  await see('还在');
});
