/** A province with its cities, a city with its districts, or a district. */
export interface RegionNode {
  /** Two digits for a province, four for a city, six for a district; each begins with the code above it. */
  code: string;
  name: string;
  children?: RegionNode[];
}

/** A chosen district as forms hold it. */
export interface XRegion {
  type: 'xregion';
  /** Names of province, city and district. */
  value: string[] | null;
  /** Their codes, each six digits long. */
  code: string[] | null;
  /** Code of the district. */
  adcode: string;
  postcode: string | null;
  name: null;
  address: string;
  /** What the form shows. */
  summary: string;
  address_info: { province: string; city: string; district: string } | null;
}
