import { Address } from '@core/records/address';
import { changeRecord } from './change-record';

describe('changeRecord', () => {
  it('gives a new record of the same kind; null overwrites, absent doesn’t', () => {
    const record = new Address({ city: 'Brno', country_name: 'Czechia', postal_code: '60200' });
    const changed = changeRecord(record, { city: 'Praha', country_name: undefined, postal_code: null });
    expect(changed).toBeInstanceOf(Address);
    expect([changed.city, changed.country_name, changed.postal_code]).toEqual(['Praha', 'Czechia', null]);
    expect(record.city).toBe('Brno');
  });
});
