import { TestBed } from '@angular/core/testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { NumberRange } from '@core/values/number-range';
import { RestrictionsPipe } from './restrictions.pipe';

describe('RestrictionsPipe', () => {
  const describeRestrictions = (gender: string | null, from: number | null, to: number | null, fallsBack?: boolean) => {
    const key = (name: string) => `modules.teams/restrictions.labels.${name}.val`;
    TestBed.configureTestingModule({
      providers: [
        RestrictionsPipe,
        provideI18nTesting({
          [key('gender')]: '{gender, select, male {male} female {female} other {unknown}}',
          [key('range_younger')]: '{from} and younger',
          [key('range_older')]: '{to} and older',
          [key('no_restrictions')]: 'no restriction',
        }),
      ],
    });
    return TestBed.inject(RestrictionsPipe).transform({ gender, yearRange: new NumberRange({ from, to }) }, fallsBack);
  };

  it.each([
    ['female', 2010, 2010, 'female, 2010'],
    ['male', 2010, 2012, 'male, 2010–2012'],
    ['divers', 2012, null, 'unknown, 2012 and younger'],
    [null, null, 2005, '2005 and older'],
    ['male', null, null, 'male'],
    [null, null, null, 'no restriction'],
  ])('for %s born from %s to %s reads "%s"', (gender, from, to, text) =>
    expect(describeRestrictions(gender, from, to)).toBe(text),
  );

  it('says nothing where nothing is restricted, on wish', () =>
    expect(describeRestrictions(null, null, null, false)).toBeNull());
});
