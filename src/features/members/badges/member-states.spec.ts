import { TestBed } from '@angular/core/testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { PersonalDataCheck } from '../records/personal-data-check';
import { DataCheckStatusPipe } from './data-check-status.pipe';
import { HealthCheckupStatusService } from './health-checkup-status.service';

const inDays = (days: number) => {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);
};

const TEXTS = {
  'modules.members/labels.personal_data_check_enforced.abbr': 'Requested',
  'modules.members/medical_checkups.labels.invalid.val': 'invalid',
  'modules.members/medical_checkups.labels.not_submitted.val': 'not submitted',
  'modules.members/medical_checkups.labels.not_watched.val': 'not watched',
  'modules.members/medical_checkups.labels.pending.val': 'waiting for approval',
  'shared/labels.not_set.val': 'not set',
  'shared/labels.to.val': 'To',
};

describe('states of members', () => {
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideI18nTesting(TEXTS)] }));

  it.each([
    ['not watched, whatever else is known', { is_watched: false, is_pending: true }, /^not watched$/, 'medium'],
    ['pending before anything about the date', { is_pending: true, valid_to: inDays(-9) }, /^waiting/, 'warning'],
    [
      'not pending for a value that is no boolean',
      { is_pending: 1 as unknown as boolean },
      /^not submitted$/,
      'danger',
    ],
    ['over', { valid_to: inDays(-1) }, /invalid/, 'danger'],
    ['fine on its last day', { valid_to: inDays(0) }, /^to \d/, 'text'],
    ['over soon', { valid_to: inDays(10), is_expiring_soon: true }, /^to \d/, 'warning'],
    ['fine', { valid_to: inDays(60) }, /^to \d/, 'text'],
  ])('a check-up is %s', (_, data, text, atomType) => {
    const status = TestBed.inject(HealthCheckupStatusService).getStatus({
      is_watched: true,
      is_expiring_soon: false,
      ...data,
    });
    expect(status).toEqual({ text: expect.stringMatching(text), atomType });
  });

  it.each([
    [{ next_check_manual: true }, /^Requested$/, 'danger'],
    [{ next_check_manual: true, valid_until: inDays(-1) }, /^Requested$/, 'danger'],
    [{ next_check_manual: true, valid_until: inDays(9) }, /^to \d/, 'warning'],
    [{ valid_until: inDays(-1) }, /^\d/, 'danger'],
    [{ valid_until: inDays(9) }, /^to \d/, 'text'],
    [{}, /^not set$/, 'neutral'],
  ])('a data check %j is "%s" in %s', (data, text, atomType) => {
    const pipe = TestBed.runInInjectionContext(() => new DataCheckStatusPipe());
    expect(pipe.transform(new PersonalDataCheck(data))).toEqual({ text: expect.stringMatching(text), atomType });
  });
});
