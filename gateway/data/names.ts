import type { Picker } from './drawings/picker.ts';

const words = (text: string): string[] => text.split(' ');

const FIRST = {
  female: words(
    'Amelia Zara Grace Maya Isla Chloe Priya Freya Hannah Leila Poppy Ruby Aisha Molly Sofia Erin Naomi Tilly Imogen Daisy Keira Orla Nadia Beth Skye Ingrid Elsie Mina Rosa Harriet',
  ),
  male: words(
    'Leo Harry Kofi Theo Jack Arjun Finn Noah Callum Yusuf Archie Luca Ethan Dylan Omar Freddie Rhys Mateo Isaac Toby Kai George Samir Alfie Hugo Owen Elliot Tomasz Ravi Joel',
  ),
};

const LAST = words(
  'Bennett Okafor Shah Whitfield Murphy Kaur Fletcher Osei Walsh Begum Carver Ellis Moreau Hughes Ahmed Sutton Kowalska Grant Pereira Doyle Marsh Adeyemi Holloway Singh Barker Reid Costa Lowe Haddad Fraser Pike Nolan Yates Mensah Bishop Rossi Clarke Dunn Foster Ivanova',
);

export type Gender = keyof typeof FIRST;

export interface Name {
  first_name: string;
  last_name: string;
  gender: Gender;
}

export function someName(pick: Picker, gender: Gender = pick.chance(0.5) ? 'female' : 'male'): Name {
  return { first_name: pick.one(FIRST[gender]), last_name: pick.one(LAST), gender };
}
