import { TestBed } from '@angular/core/testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { BirthDataPipe } from './birth-data.pipe';

const GONE = new Date();

it.each([
  [null, ''],
  [{}, ''],
  [{ age: 0 }, '(0 y.o.)'],
  [{ age: 16, birthdate: new Date(2010, 4, 3) }, '(*3/5/2010)'],
  [{ age: 15, birthdate: new Date(2010, 4, 3), deleted_at: GONE }, '(15 y.o., deactivated member)'],
  [{ deleted_at: GONE }, '(deactivated member)'],
])('says of %j: %s', (member, expected) => {
  TestBed.configureTestingModule({
    providers: [
      provideI18nTesting({
        'shared/labels.age.val': '{years} y.o.',
        'modules.members/labels.deactivated_member.val': 'deactivated member',
      }),
    ],
  });
  const pipe = TestBed.inject(BirthDataPipe);
  expect(pipe.transform(member)).toBe(expected);
  expect(pipe.transform(member, { withBrackets: false })).toBe(expected.slice(1, -1));
});
