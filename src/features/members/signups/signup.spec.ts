import { Signup, SignupParticipant } from './signup';

const tokenOf = (claims: object): string => `e30.${btoa(JSON.stringify(claims))}.unchecked`;

describe('Signup', () => {
  it('starts without dates, closed', () => {
    const signup = new Signup({ name: 'Camp', availability: { public: { availability_type: 1 } } });
    expect(signup.inCreateFormat).toMatchObject({
      range: { from: null, to: null },
      enrollment_range: { from: null, to: null },
      is_active: false,
      is_signing_active: false,
      availability: { public: { availability_type: 1 } },
    });
  });

  it('counts the places of those who wait', () => {
    const signups = [{}, { capacity_main: 0, capacity_alt: 0 }, { capacity_main: 10 }, { capacity_alt: 2 }];
    const capacities = signups.map((data) => new Signup(data)).map((one) => [one.hasCapacity, one.totalCapacity]);
    expect(capacities).toEqual([
      [false, 0],
      [false, 0],
      [true, 10],
      [true, 2],
    ]);
  });
});

describe('SignupParticipant', () => {
  it('is named by the token of a link, if that can be read', () => {
    expect(SignupParticipant.createFromJWT(tokenOf({ jti: '12', sub: '01J' }))).toMatchObject({
      id: 12,
      signup_ulid: '01J',
    });
    expect(['', 'x.y.z', 'e30'].map((token) => SignupParticipant.createFromJWT(token))).toEqual([null, null, null]);
  });

  it('is anonymous without anything that leads to a person', () => {
    expect([{}, { member_id: 5 }].map((data) => new SignupParticipant(data).isAnonymized)).toEqual([true, false]);
  });
});
