import { FederationMember, FederationType } from './federation-member';
import { CzechFloorballMemberPayload, type CzechHockeyMemberPayload } from './federation-member-payloads';

describe('FederationMember', () => {
  afterEach(() => void vi.useRealTimers());

  it('reads what each federation adds, and leaves the rest as it is', () => {
    const floorball = new FederationMember({ type: FederationType.CzechFloorball, payload_data: null });
    const hockey = new FederationMember({
      type: FederationType.CzechHockey,
      payload_data: { on_loan_till: '2027-05-01' },
    });
    const other = { some: ['thing'] };
    expect(floorball.payload_data).toEqual(new CzechFloorballMemberPayload());
    expect((hockey.payload_data as CzechHockeyMemberPayload).on_loan_till).toEqual(new Date('2027-05-01T00:00'));
    expect(new FederationMember({ type: 5, payload_data: other }).payload_data).toEqual(other);
  });

  it.each([
    ['2024-06-14', 23, true],
    ['2024-06-15', 24, true],
    ['2024-06-16', 24, false],
  ])('on %s is %i years old', (today, age, isLicensed) => {
    vi.useFakeTimers({ now: new Date(`${today}T10:00`) });
    const member = new FederationMember({ birth_date: '2000-06-15', player_license_valid_till: '2024-06-15' });
    expect([member.age, member.hasPlayerLicenceValid, member.hasTrainerLicenceValid]).toEqual([age, isLicensed, false]);
    expect(new FederationMember({}).age).toBeNull();
  });
});
