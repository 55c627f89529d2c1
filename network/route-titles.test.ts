import { getHeaderStylesByRouteName, getTitleByRouteName } from '@/network/route-titles';

test.each([
  ['app_kelvora-about', {}, '关于我们'],
  ['app_kelvora-about', { 'app_kelvora-about': '我们' }, '我们'],
  ['app_kelvora-about', { 'app_kelvora-about': '' }, ''],
  ['app_kelvora-about', { 'app_kelvora-about': null }, '关于我们'],
  ['unknown', { unknown: 'no settings, no override' }, 'unknown'],
  ['', {}, 'default-name'],
])('title of "%s" with %j', (name, overrides, expected) => {
  expect(getTitleByRouteName(name, overrides)).toBe(expected);
});

test.each([
  ['app_kelvora-about', { headerShown: false, background: '#ffffff', tint: '#000' }],
  ['app_kelvora-conlog', { headerShown: false, background: '#ffffff', tint: '#FFF' }],
  ['app_kelvora-cart', { headerShown: true, background: '#ffffff', tint: '#000' }],
  ['unknown', { headerShown: undefined, background: '#FFF', tint: '#000' }],
])('header of "%s"', (name, { headerShown, background, tint }) => {
  expect(getHeaderStylesByRouteName(name)).toEqual({
    headerShown,
    headerStyle: { backgroundColor: background },
    headerTintColor: tint,
  });
});
