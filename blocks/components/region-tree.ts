import { useEffect, useState } from 'react';

import { REGION_TREE_URL } from '@/config/build';
import { usePage } from '@/frame/page-context';
import type { RegionNode, XRegion } from '@/records/region';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Where a province, a city of it and a district of that stand in their lists. */
export type Place = readonly number[];

/** Loaded once while the app runs; when it did not arrive, again by the next picker that appears or is opened. */
let tree: readonly RegionNode[] = [];
let loading: Promise<void> | undefined;

async function loadTree(p: ZovurVuqProxy) {
  const { data } = await p.fetch<{ object?: { json?: RegionNode[] } }>('post/ptools/async_request', {
    url: REGION_TREE_URL,
    method: 'GET',
  });
  tree = data.object?.json ?? tree;
}

/** Fails in silence: whoever opens a picker without the tree is told. */
async function bringTree(p: ZovurVuqProxy) {
  if (!tree.length)
    loading ??= loadTree(p)
      .catch(() => {})
      .finally(() => (loading = undefined));
  await loading;
  return tree;
}

export function useProvinces() {
  const { p } = usePage();
  const [provinces, setProvinces] = useState(tree);
  useEffect(() => void bringTree(p).then(setProvinces), [p]);
  /** Tells whether the provinces are there after all. */
  const askAgain = async () => {
    setProvinces(await bringTree(p));
    return tree.length > 0;
  };
  return { provinces, askAgain };
}

/** The provinces, the cities of the one at `place`, and the districts of that city. */
export function columnsAt(provinces: readonly RegionNode[], [province = 0, city = 0]: Place) {
  const cities = provinces[province]?.children ?? [];
  return [provinces, cities, cities[city]?.children ?? []];
}

/** Where a region stands by its code, or else by its names; what is not found counts as the first of its list. */
export function placeOf(provinces: readonly RegionNode[], { adcode, value }: Partial<XRegion>): Place {
  const place = descend(provinces, ({ code }) => adcode?.startsWith(code));
  const found = place.includes(-1) ? descend(provinces, ({ name }, level) => name === value?.[level]) : place;
  return found.map((index) => Math.max(index, 0));
}

function descend(
  provinces: readonly RegionNode[],
  isMeant: (node: RegionNode, level: number) => boolean | undefined,
) {
  let nodes = provinces;
  return [0, 1, 2].map((level) => {
    const index = nodes.findIndex((node) => isMeant(node, level));
    nodes = nodes[Math.max(index, 0)]?.children ?? [];
    return index;
  });
}

/** Between a province and the districts that belong to no city stands a kind of district in place of a city. */
const NO_PLACE = /^(市辖区|县|.*直辖县级行政区划)$/;

export function regionAt(provinces: readonly RegionNode[], place: Place): XRegion {
  const chosen = columnsAt(provinces, place).map((nodes, level) => nodes[place[level]!]!);
  const [province, city, district] = chosen.map(({ name }) => name) as [string, string, string];
  const code = chosen.map((node) => node.code.padEnd(6, '0'));
  const address = province + (NO_PLACE.test(city) ? '' : city) + district;
  return {
    type: 'xregion',
    value: [province, city, district],
    code,
    adcode: code[2]!,
    postcode: '',
    name: null,
    address,
    summary: address,
    address_info: { province, city, district },
  };
}
