import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { partStyles } from '@/frame/part-styles';
import type { ProductProperty, Sku } from '@/records/sku';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  property: ProductProperty | null | undefined;
  /** The chosen SKU. */
  value: Pick<Sku, 'key'> | null | undefined;
  /** A tap on a value of the chosen SKU clears the choice. */
  cancel?: boolean;
  onChange: (sku: Sku | null) => void;
}

/** Chooses one combination of a product's property values, by a chip for each value. */
export function SkuSelector({ property, value, cancel, onChange }: Props) {
  const s = useStyles();
  if (property?.type !== 'property') return null;

  const skus = property.sku ?? [];
  const chosen = skus.find(({ key }) => key === value?.key);
  return (
    <View style={s.properties}>
      {property.properties.map(({ key, name, values }, position) => (
        <View key={key} style={s.property}>
          <Txt style={s.name}>{name}</Txt>
          <View style={s.chips}>
            {values.map((option) => {
              const next = choiceAfterTap(skus, chosen, position, option.key, cancel);
              const isActive = chosen?.property_keys[position] === option.key;
              const isOff = chosen && withOption(skus, chosen, position, option.key)?.config.active === false;
              return (
                <Press
                  key={option.key}
                  style={[s.chip, isActive && s.active, isOff && s.off]}
                  disabled={next === undefined}
                  onClick={() => next !== undefined && onChange(next)}
                >
                  {Boolean(option.image) && (
                    <Picture source={qiniu(option.image, 'e,100,100')} style={s.picture} />
                  )}
                  <Txt style={s.text}>{option.value}</Txt>
                </Press>
              );
            })}
          </View>
        </View>
      ))}
    </View>
  );
}

/** The SKU that differs from `sku` at most in the option of one property. */
function withOption(skus: readonly Sku[], sku: Sku, position: number, option: string) {
  const key = sku.property_keys.map((own, index) => (index === position ? option : own)).join('_');
  return skus.find((one) => one.key === key);
}

/** Null clears the choice; undefined leaves it as it is. */
function choiceAfterTap(
  skus: readonly Sku[],
  chosen: Sku | undefined,
  position: number,
  option: string,
  cancel = false,
) {
  const target = chosen && withOption(skus, chosen, position, option);
  if (cancel && chosen && target === chosen) return null;
  if (target?.config.active) return target;
  // Otherwise two options that are only sold with others could never be changed for each other.
  return skus.find(({ config, property_keys }) => config.active && property_keys[position] === option);
}

const useStyles = partStyles((pm) => ({
  properties: { gap: pm(12) },
  property: { gap: pm(6) },
  name: { fontSize: pm(12), fontWeight: 'bold' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    minHeight: pm(26),
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: '#ccc',
    borderRadius: pm(3),
  },
  active: { borderColor: 'red' },
  off: { opacity: 0.5 },
  picture: { width: pm(30), height: pm(30), borderRightWidth: 1, borderColor: '#ccc' },
  text: { flexShrink: 1, fontSize: pm(11), paddingVertical: pm(4), paddingHorizontal: pm(10) },
}));

export const Tolvanec177445 = SkuSelector;
