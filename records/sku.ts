/** One combination of a product's property values that can be bought. */
export interface Sku {
  /** The `property_keys` joined by "_". */
  key: string;
  /** One value of each property, in their order. */
  property_keys: string[];
  property_details: { name: string; value: string; image: string | null }[];
  description: string;
  /** The price is in fen. */
  config: { active: boolean; price: number; stock: number };
}

interface PropertyValue {
  key: string;
  value: string;
  image?: string | null;
}

/** What a product can be chosen by, such as colour and size. */
export interface ProductProperty {
  /** "property" for a product with properties. */
  type: string;
  properties: { key: string; name: string; values: PropertyValue[] }[];
  sku?: Sku[];
}
