/** The profile has no backend operation; this is all that it shows. */
export const sampleCustomer = {
  gaugeChartData: {
    measurement_value: 1417,
    Measurement_title: 'so far this week',
    measurement_subvalue: 9097,
    measurement_subtitle: 'last week',
  },
  worthPercent: 45,
  details: [
    ['Name', 'Aisha Kapoor'],
    ['Phone No', '9700012345'],
    ['EmailId', 'aisha.kapoor@mail.test'],
    ['DOB', '14/03/2004'],
    ['Age Group', '16-25'],
    ['Loyalty Points', '100'],
    ['Customer Group', 'GOLD'],
  ],
} as const;
