import { Address } from './address';
import { FullAddress } from './full-address';
import { RegisterAddress } from './register-address';

describe('addresses', () => {
  it.each([
    [Address, { country_id: 'CZ' }, true, false],
    [FullAddress, { country_id: 'CZ' }, false, false],
    [FullAddress, { register_id: '7' }, true, false],
    [FullAddress, { street: 'Main Street 1' }, true, true],
  ])('%o of %j', (record, data, isNotEmpty, hasAddressPart) => {
    expect(new record(data)).toMatchObject({ isNotEmpty, hasAddressPart });
  });

  it('are sent whole, on update too', () => {
    const body = { country_id: null, city: 'Brno', postal_code: null, register_id: null, street: null };
    const address = new FullAddress({ city: 'Brno', latitude: 49, country_name: 'Czechia' });
    expect(address.inUpdateFormat).toEqual(body);
    expect(Object.keys(address.inCreateFormat ?? {})).toEqual(Object.keys(body));
  });

  it('are equal at the same place', () => {
    const data = { city: 'Brno', street: 'Main Street 1' };
    const address = new FullAddress({ ...data, latitude: 49 });
    expect(address.equals(new FullAddress({ ...data, country_name: 'Czechia' }))).toBe(true);
    expect(address.equals(new FullAddress({ ...data, street: 'Main Street 2' }))).toBe(false);
    expect(address.equals(null)).toBe(false);
  });

  const entry = {
    house_number: '12',
    orientation_number: '3',
    city_part: 'Old Town',
    city: 'Brno',
    postal_code: '602 00',
  };

  it.each([
    [{ ...entry, street: 'Main Street' }, 'Main Street 12/3\nOld Town'],
    [{ ...entry, street: 'Main Street', orientation_number: null }, 'Main Street 12\nOld Town'],
    [entry, 'Old Town 12/3'],
    [{ city: 'Hamlet', house_number: '7' }, 'Hamlet 7'],
    [{ city: 'Hamlet' }, 'Hamlet'],
  ])('of the register %# are written as a street line', (data, line) =>
    expect(new RegisterAddress(data).formatAddress()).toBe(line),
  );

  it('of the register are written in one line', () => {
    const address = new RegisterAddress({ ...entry, street: 'Main Street' });
    expect(address.formattedFullAddress).toBe('Main Street 12/3, Old Town, Brno, 602 00');
  });
});
