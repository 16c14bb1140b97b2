import { sharedCollection } from '../core/collection.ts';

/** Street (villages have none), number, part of the town, town and postcode. */
const PLACES = `
Nábřežní|12/3|Staré Město|Lipová|11000
Nábřežní|14/5|Staré Město|Lipová|11000
Na Hřišti|7||Horní Javor|25101
Na Hřišti|9||Horní Javor|25101
Sportovní|101/8|Podhradí|Kamenice|46001
Sportovní|103/10|Podhradí|Kamenice|46001
Školní|3||Brodek|75103
Lesní|55/2|Nové Sady|Lipová|11300
|18||Malá Lhota|26242
|21||Malá Lhota|26242`;

/** The address register of the only country that has one. */
export const registerAddresses = sharedCollection('register-addresses', () =>
  PLACES.trim()
    .split('\n')
    .map((line, index) => {
      const [street, number, city_part, city, postal_code] = line.split('|').map((text) => text || null);
      const [house_number, orientation_number = null] = number?.split('/') ?? [];
      return {
        id: String(9000 + index),
        street,
        house_number,
        orientation_number,
        city_part,
        city,
        postal_code,
        latitude: String(49.5 + index / 10),
        longitude: String(14.5 + index / 10),
      };
    }),
);
