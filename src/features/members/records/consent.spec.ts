import { Consent } from './consent';
import { ConsentStatement } from './consent-statement';

describe('Consent', () => {
  it.each([
    [18, 1.5],
    [10, 0.83],
    [24, 2],
    [null, null],
  ])('holds for %s months, which are %s years', (valid_months, years) => {
    expect(new Consent({ valid_months }).valid_years).toBe(years);
  });

  it('takes whole years only', () => {
    const consent = new Consent();
    consent.valid_years = 2;
    expect(consent.valid_months).toBe(24);
    consent.valid_years = 1.5;
    expect(consent.valid_months).toBeNull();
  });

  it.each([
    ['the representative', { my_statement_acceptable: false, my_statement: { state: 1 } }, 'representative', 'danger'],
    ['an answer', {}, 'action_needed', 'warning'],
    ['nobody', { my_statement: { state: 2 } }, 'declined', 'text'],
  ])('waits for %s', (_, data, text, atomType) => {
    expect(new Consent(data).statementData).toMatchObject({ text: expect.stringContaining(text), atomType });
  });

  it.each([
    [{ state: 1 }, true],
    [{ state: 2, expiration_at: '2999-01-01 00:00:00' }, true],
    [{ state: 1, expiration_at: '2020-01-01 00:00:00' }, false],
    [{ state: 0 }, false],
    [{ state: 3 }, false],
  ])('is decided by %j: %s', (statement, isDecision) => {
    expect(new ConsentStatement(statement).isDecision).toBe(isDecision);
  });

  it('is answered and confirmed with no more than needed', () => {
    const statement = new ConsentStatement({ id: 5, consent_id: 1, granted: true, token: 'a' });
    expect(statement.inUpdateFormat).toEqual({ token: 'a', granted: true });
    expect(new ConsentStatement({ consent_id: 1, granted: false }).inCreateFormat).toEqual({
      consent_id: 1,
      granted: false,
    });
  });
});
