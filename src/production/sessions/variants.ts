import * as s from '@/core/values/shape';

/** A style row goes back whole with the session, so its fields stay as they came. */
export const style = s.roundTrip({
  variant_data: s.list(
    s.roundTrip({
      common_name: s.text,
      rawmtrl_data: s.list(
        s.roundTrip({ common_name: s.text, uom: s.text, inward_quantity: s.unknown, raw_in_out_type: s.unknown }),
      ),
    }),
  ),
});

export type Style = s.Of<typeof style>;
export type MaterialList = 'rawIn' | 'rawOut';

/** Typed quantities, by `materialKey`. */
export type Quantities = Record<string, string>;

export const materialKey = (variant: number, list: MaterialList, material: number) => `${variant} ${list} ${material}`;

const materialTypes = { rawIn: 1, rawOut: 2 };

/** The backend expects this entry back too. */
const placeholder = { row_id: 0, common_name: 'Please Select', rawmtrl_data: [] };

const quantityText = (quantity: unknown) => (s.number(quantity) === 0 ? '' : s.text(quantity));

/** The first style's variants after "Please Select", each with its inputs and outputs and the quantities typed so far. */
export function variantsOf(styles: Style[], typed: Quantities) {
  return [placeholder, ...(styles[0]?.variant_data ?? [])].map((variant, index) => {
    const materials = (list: MaterialList) =>
      (variant.rawmtrl_data ?? [])
        .filter(({ raw_in_out_type }) => s.number(raw_in_out_type) === materialTypes[list])
        .map((material, at) => ({
          ...material,
          inward_quantity: typed[materialKey(index, list, at)] ?? quantityText(material.inward_quantity),
        }));
    return { ...variant, rawIn: materials('rawIn'), rawOut: materials('rawOut') };
  });
}

/** The style rows as they are sent: each variant's `rawmtrl_data` holds the lists that the form showed. */
export function styleData(styles: Style[], typed: Quantities, lists: readonly MaterialList[]) {
  const variant_data = variantsOf(styles, typed).map((variant) => ({
    ...variant,
    rawmtrl_data: lists.flatMap((list) => variant[list]),
  }));
  return [{ ...styles[0], variant_data }, ...styles.slice(1)];
}
