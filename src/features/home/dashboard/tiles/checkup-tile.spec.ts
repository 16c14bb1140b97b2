import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { Member } from '@features/members/records/member';
import { addDays } from 'date-fns/addDays';
import homeTexts from '../../../../i18n/home.json';
import memberTexts from '../../../../i18n/members.json';
import { CheckupTileComponent } from './checkup-tile.component';

const inDays = (days: number) => ({ health_checkup_to: addDays(new Date(), days) });

it.each<[string, object, string, string]>([
  ['waits for approval, the first one too', { has_health_checkup_pending: true }, 'medium', 'pending'],
  ['is missing', {}, 'danger', 'not_submitted'],
  ['has run out', inDays(-1), 'danger', 'invalid'],
  ['ends soon', inDays(20), 'warning', 'in 2 wks.'],
  ['holds', inDays(45), 'medium', 'in 1 mo.'],
])('a check-up that %s', (_, member, atomType, text) => {
  TestBed.configureTestingModule({
    providers: [provideI18nTesting(), { provide: PagesRegisterService, useValue: { get: () => of(null) } }],
  });
  const fixture = TestBed.createComponent(CheckupTileComponent);
  fixture.componentRef.setInput('member', new Member(member));
  const face = fixture.componentInstance['face']();
  expect([face?.atomType, face?.text]).toEqual([atomType, expect.stringContaining(text)]);
});

it.each([
  ['waiting', homeTexts['modules.members/medical_checkups.labels.pending.abbr']],
  ['not submitted', memberTexts['modules.members/medical_checkups.labels.not_submitted.val']],
  ['invalid', memberTexts['modules.members/medical_checkups.labels.invalid.val']],
])('"%s" fits into its tile on a small phone in every language', (_, texts) => {
  // One short word, or one on each of two lines in smaller letters.
  const tooLong = Object.values(texts).filter((text) => !/^(\S{1,9}|\S{1,11} \S{1,11})$/.test(text));
  expect(tooLong).toEqual([]);
});
