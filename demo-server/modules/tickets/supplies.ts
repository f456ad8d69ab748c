/*
 * Holds the spare parts and stationery that material lines refer to, with their categories and
 * units. The list is built from names by category, and new SKUs are later pushed onto it.
 */
import { moduleData } from '../../server/module';
import { type Named, named } from '../organisation/data';

/** A spare part or stationery item. Stores use these up and don't sell them, so they aren't in the catalogue. */
export type Supply = { row_id: number; code: string; name: string; category: Named };

const namesByCategory = {
  Stationery: ['Receipt rolls', 'Price tags', 'A4 paper', 'Box files', 'Marker pens', 'Staples', 'Tagging pins'],
  Packaging: ['Carry bags, small', 'Carry bags, medium', 'Carry bags, large', 'Gift wrap', 'Packing tape'],
  Electrical: ['LED tube, 20 W', 'LED spotlight', 'Wall socket, 16 A', 'Copper cable', 'Circuit breaker'],
  Hardware: ['Door hinge', 'Door bolt', 'Shelf bracket', 'Drain hose', 'Air filter', 'Wood screws'],
};

export const supplyCategories = named(Object.keys(namesByCategory));
export const units = named(['Piece', 'Box', 'Pack', 'Roll', 'Metre']);

export const suppliesOf = moduleData(51, () =>
  Object.values(namesByCategory).flatMap((names, position) => {
    // The categories were built from the same object's keys, so the positions match.
    const category = supplyCategories[position] as Named;
    return names.map((name, index): Supply => {
      // The second electrical item gets 3 * 100 + 1 + 1 = 302 and the code ELE-302. The seed
      // subjects rely on these ids, so names should be added at the end.
      const row_id = category.row_id * 100 + index + 1;
      return { row_id, code: `${category.name.slice(0, 3).toUpperCase()}-${row_id}`, name, category };
    });
  }),
);
