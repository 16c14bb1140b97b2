import { mayBeginWithDialCode, splitPhoneNumber, tidyPhoneNumber } from './split-phone-number';

const DIAL_CODES = ['+1', '+41', '+420', '+421', '+7', '+1268'];

function split(text: string, cursor?: number): string | null {
  const found = mayBeginWithDialCode(text) && splitPhoneNumber(text, DIAL_CODES, cursor);
  return found ? `${found.dialCode}|${found.phoneNumber}` : null;
}

describe('a typed phone number', () => {
  it.each([
    ['+420 777 123 456', '+420| 777 123 456'],
    ['00420777', '+420|777'],
    ['+417', '+41|7'],
    // The shortest dial code wins; the digits are the same.
    ['+1268555', '+1|268555'],
    ['001', '+1|'],
    ['+41', null],
    ['777123456', null],
    ['(+420)777', null],
    ['+999123', null],
  ])('%s gives %s', (text, expected) => expect(split(text)).toBe(expected));

  it.each([
    ['\u202a+420 777 123 456\u202c', '+420 777 123 456'],
    [' +420777', '+420777'],
    ['\u00a000420777', '00420777'],
    ['(+420)777', '+420777'],
    [' (0)777 123', ' (0)777 123'],
    ['(+420', '(+420'],
    ['777 123', '777 123'],
  ])('%j means %j', (text, expected) => expect(tidyPhoneNumber(text)).toBe(expected));

  it('isn’t cut while somebody types a dial code in front of it', () => {
    expect(split('+777123', 1)).toBeNull();
    expect(split('+420777123', 4)).toBe('+420|777123');
    expect(split('+777123')).toBe('+7|77123');
  });
});
