import { screen, userEvent } from '@testing-library/react-native';

import { SkuSelector } from '@/blocks/components/sku-selector';
import type { ProductProperty, Sku } from '@/records/sku';
import { renderInPage } from '@/testing/in-page';

const sku = (key: string, active: boolean): Sku => ({
  key,
  property_keys: key.split('_'),
  property_details: [],
  description: '',
  config: { active, price: 100, stock: 1 },
});
const values = (...names: string[]) => names.map((name) => ({ key: name, value: name }));
/** There is no blue shirt in L, and none at all in XL. */
const shirt: ProductProperty = {
  type: 'property',
  properties: [
    { key: 'colour', name: '颜色', values: values('白', '蓝') },
    { key: 'size', name: '尺码', values: values('S', 'M', 'L', 'XL') },
  ],
  sku: [sku('白_S', false), sku('白_M', true), sku('白_L', true), sku('蓝_S', true), sku('蓝_M', false)],
};

test.each<[chosen: string | null, tapped: string, cancel: boolean, reported: (string | null)[]]>([
  // Nothing chosen: the first combination that can be bought.
  [null, '白', false, ['白_M']],
  [null, 'S', false, ['蓝_S']],
  [null, 'XL', false, []],
  // One value changes, the other stays.
  ['白_M', 'L', false, ['白_L']],
  // Where that is not on sale, the first combination with the value that is.
  ['白_M', 'S', false, ['蓝_S']],
  ['白_L', '蓝', false, ['蓝_S']],
  ['白_M', 'XL', false, []],
  // A value of the choice itself.
  ['白_M', 'M', false, ['白_M']],
  ['白_M', 'M', true, [null]],
  ['白_S', 'S', false, ['蓝_S']],
  ['白_S', 'S', true, [null]],
  ['gone', '白', true, ['白_M']],
])('%s chosen, %s tapped, cancel %s: %j', async (chosen, tapped, cancel, reported) => {
  const onChange = jest.fn<void, [Sku | null]>();
  const value = chosen === null ? null : { key: chosen };
  renderInPage(<SkuSelector property={shirt} value={value} cancel={cancel} onChange={onChange} />);
  await userEvent.press(screen.getByText(tapped));
  expect(onChange.mock.calls.map(([sku]) => sku && sku.key)).toEqual(reported);
});
