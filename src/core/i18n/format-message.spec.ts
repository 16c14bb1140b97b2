import { formatMessage } from './format-message';
import { parseMessage } from './parse-message';

describe('formatMessage', () => {
  const places = '{place, selectordinal, one {#st} two {#nd} few {#rd} other {#th}}';
  const guests =
    '{count, plural, offset:1 =0 {Nobody} =1 {{name}} one {{name} and one more} other {{name} and # more}}';

  it.each([
    ['Hello { name }!', { name: 'Ann' }, 'Hello Ann!'],
    ['{price, number} for {name}', { price: 12_500, name: '{x}' }, '12,500 for {x}'],
    ['{gender, select, female {her} other {their}} #1', { gender: 'male' }, 'their #1'],
    ['{club, select, null {no club} other {{club}}}', { club: null }, 'no club'],
    [places, { place: 22 }, '22nd'],
    [guests, { count: 0 }, 'Nobody'],
    [guests, { count: 1, name: 'Ann' }, 'Ann'],
    [guests, { count: 2, name: 'Ann' }, 'Ann and one more'],
    [guests, { count: 1235, name: 'Ann' }, 'Ann and 1,234 more'],
    ['{n, plural, other {{who, select, you {your #} other {#}}}}', { n: 3, who: 'you' }, 'your 3'],
    ["It''s Ann's '{name}' '#'", {}, "It's Ann's {name} #"],
  ])('%s', (text, values, expected) => {
    expect(formatMessage(parseMessage(text), values, 'en')).toBe(expected);
  });

  it('takes the plural forms of the language', () => {
    const message = parseMessage('{count, plural, one {# tým} few {# týmy} many {# týmu} other {# týmů}}');
    const texts = [1, 3, 1.5, 5].map((count) => formatMessage(message, { count }, 'cs'));
    expect(texts).toEqual(['1 tým', '3 týmy', '1,5 týmu', '5 týmů']);
  });

  it.each(['{count, plural, one {x}', '{name', 'a } b', '{day, date}', '{}'])('refuses %s', (text) => {
    expect(() => parseMessage(text)).toThrow();
  });
});
