/** Each city's state and pincode. */
export const cities = {
  Ahmedabad: ['Gujarat', '380009'],
  Bengaluru: ['Karnataka', '560038'],
  Bhubaneswar: ['Odisha', '751001'],
  Chandigarh: ['Chandigarh', '160017'],
  Chennai: ['Tamil Nadu', '600017'],
  Delhi: ['Delhi', '110001'],
  Gurugram: ['Haryana', '122002'],
  Guwahati: ['Assam', '781005'],
  Hyderabad: ['Telangana', '500034'],
  Jaipur: ['Rajasthan', '302003'],
  Kochi: ['Kerala', '682031'],
  Kolkata: ['West Bengal', '700016'],
  Ludhiana: ['Punjab', '141003'],
  Mumbai: ['Maharashtra', '400050'],
  Noida: ['Uttar Pradesh', '201301'],
  Panaji: ['Goa', '403001'],
  Pune: ['Maharashtra', '411014'],
  Tiruppur: ['Tamil Nadu', '641601'],
} as const;

/**
 * Derived from the keys above, so a store can't name a city without a state. Adding a city widens
 * the type, and `centres` of the maps module then fails to compile until it has a position too.
 */
export type City = keyof typeof cities;
