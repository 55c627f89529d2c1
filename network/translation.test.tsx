import { act, renderHook } from '@testing-library/react-native';
import { getLang, MMKVS } from '@/config/device-state';
import { getMissTexts, setCtransData, setLang, useCtrans } from '@/network/translation';

jest.mock('@/network/analytics');
// Missing texts are collected only when log capture is on from the start.
jest.mock('@/toolkit/log-capture', () => ({
  ...jest.requireActual<object>('@/toolkit/log-capture'),
  getIsSaveLog: () => true,
}));

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  await setLang();
});

test('mounted screens follow the language, with one `t` until it changes', async () => {
  const { result, rerender } = renderHook(useCtrans);
  const { t } = result.current;
  expect(t('我的')).toBe('我的');
  rerender({});
  expect(result.current.t).toBe(t);

  await act(() => setLang('en-us'));
  expect(MMKVS.getString('app.lang')).toBe('en-us');
  expect(result.current.t('我的')).toBe('Me');

  await act(() => setLang(''));
  expect(getLang()).toBe('zh-cn');
  expect(result.current.t('我的')).toBe('我的');
});

test('what has no translation is shown as it is, and listed once', async () => {
  await setLang('en-us');
  setCtransData({ 我的: 'Me', 空: '' });
  const { t } = renderHook(useCtrans).result.current;
  expect(['我的', '我的 ', '空', '我的 ', 'constructor', '', 12, null, undefined].map(t)).toEqual([
    'Me',
    '我的 ',
    '空',
    '我的 ',
    'constructor',
    '',
    '12',
    '',
    '',
  ]);
  expect(getMissTexts()).toEqual(['我的 ', '空', 'constructor', '12']);
});

test('Chinese is shown as written even while there is a table', () => {
  setCtransData({ 我的: 'Me' });
  expect(renderHook(useCtrans).result.current.t('我的')).toBe('我的');
});

test('without the translations of another language the old one stays', async () => {
  await setLang('en-us');
  await expect(setLang('xx')).rejects.toThrow('暂不支持该语言');
  expect([getLang(), MMKVS.getString('app.lang')]).toEqual(['en-us', 'en-us']);
  expect(renderHook(useCtrans).result.current.t('我的')).toBe('Me');
});

test('of two changes at once the later one wins, whichever reply is slower', async () => {
  let replySlowly = (_response: Response) => {};
  jest.spyOn(globalThis, 'fetch').mockReturnValueOnce(new Promise((resolve) => (replySlowly = resolve)));
  const slow = setLang('fr-fr');
  await setLang('en-us');
  replySlowly(new Response('{"status":"success","ctrans_data":{"我的":"Moi"}}'));
  await slow;
  expect(renderHook(useCtrans).result.current.t('我的')).toBe('Me');
});
