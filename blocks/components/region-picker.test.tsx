/*
 * Drives the region picker as a user would: open it by its label, turn or press a wheel, confirm,
 * then inspect the reported region. A small form holds the value, so a confirmed region returns to
 * the picker as its new value. The tests cover loading the tree of regions, finding the starting
 * position from a stored value, the address that is composed, and confirming while a wheel is
 * still moving.
 */
import '@/toolkit/views/jest-setup';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { RegionPicker } from '@/blocks/components/region-picker';
import { wait } from '@/frame/guards';
import type { XRegion } from '@/records/region';
import { confirmPicker, renderInPage } from '@/testing/in-page';
import { freshStart, nextReply, requestsFor } from '@/testing/stand-in';

/**
 * Taken from the component's own props, so the stored values below are checked against what it
 * accepts.
 */
type Value = Parameters<typeof RegionPicker>[0]['value'];

const onChange = jest.fn<void, [XRegion]>();
const chosen = () => onChange.mock.lastCall?.[0].value;
const press = (text: string) => fireEvent.press(screen.getByText(text));

/**
 * Records each report in the mock and also keeps it, which lets a test check the text the row
 * shows afterwards.
 */
function Form({ stored }: { stored: Value }) {
  const [value, setValue] = useState(stored);
  const choose = (region: XRegion) => {
    onChange(region);
    setValue(region);
  };
  return <RegionPicker label="地区" placeholder="选择地区" value={value} onChange={choose} />;
}

/**
 * Seeing 北京市 means the tree has loaded and the wheels are drawn; confirming earlier would have
 * nothing to choose from.
 */
async function open(stored: Value = null) {
  renderInPage(<Form stored={stored} />);
  press('地区');
  await screen.findByText('北京市');
}

/** The first wheel goes on turning until it stands on the row. */
const turnProvinces = (row: number) =>
  fireEvent.scroll(screen.getByText('北京市'), { nativeEvent: { contentOffset: { x: 0, y: row * 40 } } });

beforeEach(() => onChange.mockClear());

test('the tree of regions is asked for once, and again by a picker that is opened without it', async () => {
  await freshStart();
  // The failing reply is set before rendering because the picker sends its first request on
  // mounting, without being opened.
  await nextReply({ of: 'zovur/register', http_status: 502, text: '' });
  renderInPage(<Form stored={null} />);
  await waitFor(async () => expect(await requestsFor('zovur/register')).toHaveLength(1));
  // Leaves time for the failure to be handled, so that the press below starts a fresh attempt.
  await act(() => wait(100));
  press('地区');
  await screen.findByText('北京市');
  screen.unmount();
  await open();
  // The picker opened after the unmount reuses the tree, hence one request in total.
  expect(await requestsFor('ptools/async_request')).toHaveLength(1);
});

// The placeholder level 市辖区 stays in the value and codes but is left out of the address.
test('while nothing is chosen the wheels stand at 松江区', async () => {
  await open();
  await confirmPicker();
  expect(onChange.mock.calls).toEqual([
    [
      {
        type: 'xregion',
        value: ['上海市', '市辖区', '松江区'],
        code: ['310000', '310100', '310117'],
        adcode: '310117',
        postcode: '',
        name: null,
        address: '上海市松江区',
        summary: '上海市松江区',
        address_info: { province: '上海市', city: '市辖区', district: '松江区' },
      },
    ],
  ]);
  expect(screen.getByText('上海市松江区')).toBeOnTheScreen();
});

// The code is enough by itself, and names serve when it is empty. An unknown district falls back
// to the first one of the city that was found, here 海曙区.
test.each<[string, Value, string[]]>([
  ['code', { summary: '西湖', adcode: '330106' }, ['浙江省', '杭州市', '西湖区']],
  [
    'names',
    { summary: '西湖', adcode: '', value: ['浙江省', '杭州市', '西湖区'] },
    ['浙江省', '杭州市', '西湖区'],
  ],
  [
    'names as far as they are known',
    { summary: '', value: ['浙江省', '宁波市', '?'] },
    ['浙江省', '宁波市', '海曙区'],
  ],
])('a region is found by its %s', async (_how, stored, found) => {
  await open(stored);
  await confirmPicker();
  expect(chosen()).toEqual(found);
});

// The stored code lies in another city of 河北省, so its district cannot carry over.
test('another city begins with its first district', async () => {
  await open({ summary: '', adcode: '130203' });
  press('石家庄市');
  await confirmPicker();
  expect(onChange.mock.lastCall).toMatchObject([{ address: '河北省石家庄市长安区', adcode: '130102' }]);
});

// These regions hang directly below a province or municipality, so the address joins two names
// with no city between them.
test.each([
  ['500237', '重庆市巫山县'],
  ['419001', '河南省济源市'],
  ['659001', '新疆维吾尔自治区石河子市'],
])('the address of %s, which belongs to no city, is %s', async (adcode, address) => {
  await open({ summary: '', adcode });
  await confirmPicker();
  expect(onChange.mock.lastCall).toMatchObject([{ address, adcode }]);
});

test('a province that is confirmed while its wheel still turns is the one that is chosen', async () => {
  await open();
  // Faked only after opening, which waits for the tree in real time.
  jest.useFakeTimers();
  turnProvinces(2);
  // Stops 50 ms into the turn, so the confirmation comes before the wheel has settled.
  act(() => jest.advanceTimersByTime(50));
  press('确定');
  // A busy phone: nothing is drawn before the end of the turn.
  act(() => jest.advanceTimersByTime(1000));
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
  // Exactly one report is expected, with the city and district already those of the new province.
  expect(onChange.mock.calls).toMatchObject([[{ value: ['河北省', '石家庄市', '长安区'] }]]);
});
