import { Member } from './member';
import { isBirthdayDateToday } from './is-birthday-date-today';
import { MemberHealthCheckup } from './member-health-checkup';
import { PersonalDataCheck } from './personal-data-check';

describe('Member', () => {
  it('sends of a partial record only what it holds', () => {
    expect(new Member({ id: 5, image_id: null }).inUpdateFormat).toEqual({ image_id: null });
    expect(new Member({ id: 5, representativesActions: [] }).inUpdateFormat).toEqual({ representatives: [] });
  });

  it('is created with the defaults of the club', () => {
    const emptyAddress = { country_id: null, city: null, postal_code: null, register_id: null, street: null };
    expect(new Member({ first_name: 'Ann' }).inCreateFormat).toMatchObject({
      address: emptyAddress,
      contact_address: emptyAddress,
      member_range: { from: null, to: null },
      mute_notifications: 0,
      roles: [],
      watch_covid_infectivity: true,
    });
  });

  it('is named with the last name first', () => {
    const member = new Member({ first_name: 'Ann', last_name: 'Lee' });
    expect([member.full_name, member.initials]).toEqual(['Lee Ann', 'LA']);
  });

  it('holds roles in the whole club or in a team group', () => {
    const member = new Member({
      roles: [
        { team_group_id: null, role_ids: [1] },
        { team_group_id: 4, role_ids: [2] },
      ],
    });
    expect(member.wholePlatformRoleIds).toEqual([1]);
    expect([member.doesMemberHaveRole(2), member.doesMemberHaveRole(2, null), member.doesMemberHaveRole(2, 4)]).toEqual(
      [true, false, true],
    );
  });

  it.each([
    [15, false],
    [14, true],
    [-1, true],
    [null, false],
  ])('whose data check is valid for %s days needs a new one soon: %s', (days, isSoon) => {
    const today = new Date();
    const valid_until =
      days === null ? null : new Date(today.getFullYear(), today.getMonth(), today.getDate() + days, 9);
    expect(new PersonalDataCheck({ valid_until }).isExpiringSoon).toBe(isSoon);
  });

  const inDays = (days: number, hour = 0) => {
    const today = new Date();
    return new Date(today.getFullYear(), today.getMonth(), today.getDate() + days, hour);
  };

  it.each([
    [inDays(30), 30, false],
    [inDays(29), 29, true],
    [inDays(-1), -1, true],
    [null, undefined, false],
  ])('whose check-up ends at %s has %s days left, which is soon: %s', (health_checkup_to, days, isSoon) => {
    const member = new Member({ health_checkup_to });
    expect([member.healthCheckupExpiringInDaysCount, member.healthCheckupExpiringSoon]).toEqual([days, isSoon]);
  });

  it('has a birthday on its day in every year', () => {
    const today = new Date();
    expect(isBirthdayDateToday(new Date(2000, today.getMonth(), today.getDate()))).toBe(true);
    expect([isBirthdayDateToday(inDays(1)), isBirthdayDateToday(null)]).toEqual([false, false]);
  });

  it('sends a check-up with its first day', () => {
    const validity = { from: '2026-03-01', to: null };
    const checkup = new MemberHealthCheckup({ member_id: 5, file_id: 7, validity });
    expect(checkup.inCreateFormat).toEqual({
      member_id: 5,
      validity,
      file_id: 7,
      note: null,
      valid_from: '2026-03-01',
    });
    expect(checkup.inSecretariatRequestCreateFormat).toEqual({ file_id: 7, valid_from: '2026-03-01' });
    expect(new MemberHealthCheckup({ file_id: 7 }).inUpdateFormat).toEqual({ valid_from: null });
  });
});
