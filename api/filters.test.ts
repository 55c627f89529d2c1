/*
 * Pins down what the filters return: addresses of stored files in various sizes, dates, ages,
 * prices, filled-in templates, plain text from HTML and sizes scaled to the window. Nothing is
 * fetched, since qiniu only builds addresses, even those that lead through the server.
 */
import { filters, getScreenInfo, QINIU_URL } from '@/api/filters';
import { asyncGetRootUrl } from '@/config/base';

const { dateformat, formatByTemplate, htmlToText, pm, priceformat, qiniu } = filters;
/**
 * The query must be given percent-encoded, as buildUrl produces it.
 */
const viaServer = (query: string) => `${asyncGetRootUrl()}/sarn/oss/get_public_url?${query}`;

// A spec counts only with exactly three parts, so "e,300" asks for no size, and "r" needs its
// trailing comma to reach three. "f" has three parts but no entry in the tables, so it adds
// nothing either. Pictures gain /format/webp; the video frame does not.
test.each([
  ['u/a.png', '', 'u/a.png'],
  ['u/a.png', 'e,300', 'u/a.png'],
  ['u/a.png', 'f,300,300', 'u/a.png'],
  [
    'u/a.png',
    'e,300,300',
    'u/a.png?imageMogr2/auto-orient/thumbnail/!300x300r|imageView2/1/w/300/h/300/format/webp',
  ],
  ['u/a.png', 'wh,50,60', 'u/a.png?imageView2/1/w/50/h/60/format/webp'],
  ['u/a.png', 'c,80,60', 'crop/1/FFFFFF/80x60/u/a.png'],
  ['u/a.png', 'r,imageMogr2/blur/1x0,', 'u/a.png?imageMogr2/blur/1x0/format/webp'],
  ['u/a.mp4', 'v,320,180', 'u/a.mp4?vframe/jpg/offset/0/w/320/h/180'],
])('the stored file %s in size "%s"', (key, spec, address) => {
  expect(qiniu(key, spec)).toBe(QINIU_URL + address);
});

test('a picture for a reader that knows no webp', () => {
  expect(qiniu('u/a.png', 'g,600,600', { webp: false })).toBe(`${QINIU_URL}u/a.png?imageView2/2/w/600`);
});

// Complete addresses come back untouched whatever the spec. For cos_public the protocol and domain
// are taken from the query, which is then dropped; the other stores pass the whole reference to
// the server. "f" has no suffix there, and the empty params leave no trace in the query.
test.each([
  ['https://x.cn/a.png', 'e,300,300', 'https://x.cn/a.png'],
  ['ph://1', 'e,300,300', 'ph://1'],
  ['', 'e,300,300', ''],
  [
    'oss://cos_public/u/k.png?protocol=https&domain=files.cn',
    'e,30,40',
    'https://files.cn/u/k.png?imageMogr2/thumbnail/!30x40r|imageMogr2/crop/30x40/gravity/center',
  ],
  [
    'oss://aliyun_oss/k.png',
    'g,600,600',
    viaServer('uri=oss%3A%2F%2Faliyun_oss%2Fk.png&params=%3Fx-oss-process%3Dimage%2Fresize%2Cw_600%2Cm_lfit'),
  ],
  ['oss://minio/k.png', 'f,1,1', viaServer('uri=oss%3A%2F%2Fminio%2Fk.png')],
])('the reference %s in size "%s"', (reference, spec, address) => {
  expect(qiniu(reference, spec)).toBe(address);
});

test('a file of an unknown store leaves its picture empty and is logged', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(qiniu('oss://foo/k.png', 'e,1,1')).toBe('');
  expect(warn).toHaveBeenCalledWith('qiniu', new Error('不支持的 oss provider: foo'));
});

// With "UTC+0", 23:30Z plus eight hours is 07:30 on the next day, hence 03-06. The text with
// fractions names no zone, so it is read as China time already and stays on 03-05. A blank in
// place of the "T" fails the pattern, and the text comes back whole.
test.each([
  ['2024-03-05T07:08:09+08:00', undefined, undefined, '2024-03-05 07:08'],
  ['2024-03-05T07:08:09+08:00', 'datetimeseconds', undefined, '2024-03-05 07:08:09'],
  ['2024-03-05T07:08:09', 'url', undefined, '2024-03-05-07:08:09'],
  ['2024-03-05T07:08:09', 'list', undefined, [2024, 3, 5, 7, 8, 9]],
  ['2024-03-05T07:08:09', 'monthday', undefined, '03-05'],
  ['2024-03-05T23:30:00Z', 'date', 'UTC+0', '2024-03-06'],
  ['2024-03-05T23:30:00.123456', 'date', 'UTC+0', '2024-03-05'],
  ['2024-03-05 07:08:09', 'date', undefined, '2024-03-05 07:08:09'],
  ['soon', 'date', 'UTC+0', 'soon'],
  [null, 'date', undefined, null],
])('the date %s as "%s" in %s', (value, format, zone, shown) => {
  expect(dateformat(value, format as 'date', zone)).toEqual(shown);
});

test('a date that was never set has a text of its own', () => {
  const unset = { display1970: '发货后显示' };
  // The year alone decides: 1970 is below 1971, whatever the format asked for.
  expect(dateformat('1970-01-01T08:00:00', 'date', 'UTC+8', unset)).toBe('发货后显示');
  expect(dateformat('2024-03-05T07:08:09', 'date', 'UTC+8', unset)).toBe('2024-03-05');
});

const MINUTE = 60;
const DAY = 24 * 60 * MINUTE;
// The rows sit near the edges of the steps: DAY - 1 is 86399 seconds, which rounds down to 23
// hours. Eight days are past the week and -11 is past the ten seconds allowed for a time to come,
// so both show the full date.
test.each([
  [30, '刚刚'],
  [59 * MINUTE, '59分钟前'],
  [DAY - 1, '23小时前'],
  [6 * DAY, '6天前'],
  [8 * DAY, '2024-02-26 20:00'],
  [-11, '2024-03-05 20:00'],
])('%d seconds ago, by the clock in China', (age, shown) => {
  jest.useFakeTimers({ now: Date.parse('2024-03-05T12:00:00Z') });
  // Adding eight hours and cutting off the "Z" leaves the digits of a clock in China: 12:00:00Z
  // becomes 20:00:00.
  const inChina = new Date(Date.now() - age * 1000 + 8 * 3600_000).toISOString().slice(0, 19);
  expect(dateformat(inChina, 'recent')).toBe(shown);
  jest.useRealTimers();
});

// "int" counts hundredths: 100.5 rounds to 101 and shows 1.01. "float" moves the decimal point in
// the written number, so 1.005 becomes exactly 100.5 and also gives 1.01, where a multiplication
// would fall just short. 0.0000001 is written 1e-7, which tests the exponent. An unknown kind
// returns the value itself, a number here.
test.each([
  [12345, undefined, '123.45'],
  [12345, 'cnyint', '¥ 123.45'],
  [null, 'int', '0.00'],
  [100.5, 'int', '1.01'],
  ['5', 'float', '5.00'],
  [1.005, 'float', '1.01'],
  [-1.005, 'cnyfloat', '¥ -1.01'],
  [0.0000001, 'float', '0.00'],
  ['x', 'int', 'NaN'],
  [7, 'plain', 7],
])('the price %s as "%s"', (value, kind, shown) => {
  expect(priceformat(value, kind)).toBe(shown);
});

// 0 and false are printed; only null and undefined become empty. Doubled separators yield empty
// steps, which are skipped. "${}" stays, as the pattern wants at least one character inside.
test.each([
  ['发布于 ${t1}', { t1: 'x' }, '发布于 x'],
  ['发布于 ${t1}', {}, '发布于 '],
  ['${a|b} ${a..c.0} ${a.b.c}', { a: { b: 0, c: [false] } }, '0 false '],
  ['${} ${t1[0].name}', { t1: [{ name: 'x' }] }, '${} x'],
  ['发布于 ${t1}', null, ''],
])('the template "%s" with %j', (template, data, shown) => {
  expect(formatByTemplate(template, data)).toBe(shown);
});

test('HTML as plain text', () => {
  const html = '<STYLE>p{}</STYLE><p class="x">a&nbsp;b &amp; c</p><script>if (1 < 2) run()</script>';
  // &nbsp; is deleted and not made a space, hence "ab". The script must go with its content before
  // the tags do, or its "<" would be taken for the start of one and "if (1 " would be left over.
  expect(htmlToText(html)).toBe('ab & c');
});

test('sizes follow the window of the start', () => {
  const { windowWidth, statusBarHeight, defaultHeaderHeight } = getScreenInfo();
  // 16 of 320 is a twentieth of the window; the unit is ignored and an empty size is 0.
  expect([pm(320), pm('16px'), pm('')]).toEqual([windowWidth, windowWidth / 20, 0]);
  expect({ statusBarHeight, defaultHeaderHeight }).toEqual({ statusBarHeight: 0, defaultHeaderHeight: 56 });
});
