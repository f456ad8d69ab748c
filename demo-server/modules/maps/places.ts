/*
 * Makes up a small gazetteer of Indian cities with their streets and eateries, and searches it by
 * typed words. `places` is computed once on loading from `centres`, and `search` and `geocode`
 * only read it. Ids and positions follow from the order of the names, so they stay the same
 * between runs as long as the lists do.
 */
import { streets } from '../catalogue/facilities';
import { type City, cities } from '../organisation/cities';

export type Location = { lat: number; lng: number };
type Place = { place_id: string; name: string; city: string; description: string; location: Location };

/**
 * The `Record` type demands a centre for every city that a store can have. Solapur has no store
 * and is added by hand, here and in `states`.
 */
const centres: Record<City | 'Solapur', [lat: number, lng: number]> = {
  Ahmedabad: [23.0225, 72.5714],
  Bengaluru: [12.9716, 77.5946],
  Bhubaneswar: [20.2961, 85.8245],
  Chandigarh: [30.7333, 76.7794],
  Chennai: [13.0827, 80.2707],
  Delhi: [28.6139, 77.209],
  Gurugram: [28.4595, 77.0266],
  Guwahati: [26.1445, 91.7362],
  Hyderabad: [17.385, 78.4867],
  Jaipur: [26.9124, 75.7873],
  Kochi: [9.9312, 76.2673],
  Kolkata: [22.5726, 88.3639],
  Ludhiana: [30.901, 75.8573],
  Mumbai: [19.076, 72.8777],
  Noida: [28.5355, 77.391],
  Panaji: [15.4909, 73.8278],
  Pune: [18.5204, 73.8567],
  Solapur: [17.6599, 75.9064],
  Tiruppur: [11.1085, 77.3411],
};

/**
 * The state comes first in each entry, which is all that the descriptions read.
 */
const states: Record<string, readonly string[]> = { ...cities, Solapur: ['Maharashtra'] };

export const eateries = ['Chai & Samosa House', 'Green Leaf Canteen', 'Corner Bakery'];

/** Each city, followed by its streets and eateries on a ring around the centre. */
export const places: Place[] = Object.entries(centres).flatMap(([city, [lat, lng]]) =>
  ['', ...streets, ...eateries].map((name, index) => {
    // The empty name stands for the city itself and keeps the exact centre; the others move by up
    // to 0.03 degrees. In Pune, index 1 gets latitude 18.5204 + 0.03 × sin 1 = 18.54564.
    const around = (centre: number, offset: number) => Number((centre + (name ? offset * 0.03 : 0)).toFixed(5));
    return {
      place_id: `${city}-${index}`,
      name: name || city,
      city,
      description: [name, city, states[city]?.[0], 'India'].filter(Boolean).join(', '),
      location: { lat: around(lat, Math.sin(index)), lng: around(lng, Math.cos(index)) },
    };
  }),
);

/**
 * Digits and punctuation separate words and are dropped, so a pincode in an address doesn't affect
 * the search.
 */
const wordsOf = (text: string) => text.toLowerCase().match(/[a-z]+/g) ?? [];

/** The places in which every typed word begins a word. */
export function search(text: string) {
  const typed = wordsOf(text);
  // `every` is true for an empty list, so without this an empty text would find all places.
  if (typed.length === 0) return [];
  return places.filter(({ description }) =>
    typed.every((start) => wordsOf(description).some((word) => word.startsWith(start))),
  );
}

/** The place that an address names, or else its city. */
export const geocode = (address: string) => search(address)[0] ?? places.find(({ city }) => address.includes(city));
