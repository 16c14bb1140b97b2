import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { ActivatedRouteSnapshot, GuardResult, RouterStateSnapshot } from '@angular/router';
import { RedirectCommand } from '@angular/router';
import { BehaviorSubject, NEVER, firstValueFrom, isObservable, of } from 'rxjs';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import type { SequentialGuard } from '@core/pages/route-guards-runner.service';
import { AuthService } from '@session/auth.service';
import { AdminAccessTypeService } from '@session/guards/admin-access-type.service';
import { AuthGuard } from '@session/guards/auth.guard';
import { CurrentSession } from '@session/records/current-session';
import { ChooseMemberGuard } from './choose-member.guard';
import { ConsentsGuardPageGuard } from './consents-guard-page.guard';
import { ConsentsGuard } from './consents.guard';
import { NotActiveMemberGuard } from './not-active-member.guard';
import { PersonalDataCheckInvalidGuard } from './personal-data-check-invalid.guard';
import { PersonalDataCheckGuard } from './personal-data-check.guard';

interface Case {
  session: object | null;
  isSignedIn?: boolean;
  isAdmin?: boolean;
  accessType?: string;
}

const selectMember = vi.fn(() => NEVER);

async function ask(guard: Type<SequentialGuard>, { session, isSignedIn = true, isAdmin = false, accessType }: Case) {
  TestBed.configureTestingModule({
    providers: [
      guard,
      {
        provide: AuthService,
        useValue: {
          currentSession$: new BehaviorSubject(session && new CurrentSession(session)),
          isUserAdmin: () => of(isAdmin),
          selectMember,
        },
      },
      { provide: AuthGuard, useValue: { runGuard: () => of(isSignedIn) } },
      { provide: PagesRegisterService, useValue: { getRawPage: (id: string) => ({ absolutePath: `/${id}` }) } },
      { provide: AdminAccessTypeService, useValue: accessType ? { accessType$: of(accessType) } : null },
    ],
  });
  const answer = TestBed.inject(guard).canActivate({} as ActivatedRouteSnapshot, {} as RouterStateSnapshot);
  return describeResult(isObservable(answer) ? await firstValueFrom(answer) : await answer);
}

function describeResult(result: GuardResult): string | boolean {
  if (!(result instanceof RedirectCommand)) return result as boolean;
  expect(result.navigationBehaviorOptions).toEqual({ replaceUrl: true });
  return result.redirectTo.toString().replace(/.*guard_(\w+)\.val$/, '$1');
}

const member = (data: object = {}) => ({ active_member: { id: 71, ...data } });
const check = { personal_data_check: { is_required: true } };
const doneCheck = { personal_data_check: { is_required: true, last_check_at: '2026-01-01 10:00:00' } };
const consents = { unconfirmed_consents_count: 2 };
const clubAdmin = { is_admin: true };

const TO_CHOICE = 'choose_member';
const TO_CHECK = 'personal_data_check';
const TO_CONSENTS = 'consents_index';

describe('member guards', () => {
  it.each<[Type<SequentialGuard>, string, Case, string | boolean]>([
    [ChooseMemberGuard, 'nobody signed in', { session: member(), isSignedIn: false }, false],
    [ChooseMemberGuard, 'a member acts', { session: member() }, true],
    [ChooseMemberGuard, 'two to choose from', { session: { members: [{ id: 71 }, { id: 72 }] } }, TO_CHOICE],
    [ChooseMemberGuard, 'nobody to choose', { session: { members: [] } }, TO_CHOICE],
    [NotActiveMemberGuard, 'nobody signed in', { session: {}, isSignedIn: false }, false],
    [NotActiveMemberGuard, 'nobody acts', { session: {} }, true],
    [NotActiveMemberGuard, 'a member acts', { session: member() }, '/'],

    [PersonalDataCheckGuard, 'no session', { session: null }, true],
    [PersonalDataCheckGuard, 'no check', { session: member() }, true],
    [PersonalDataCheckGuard, 'a check', { session: member(check) }, TO_CHECK],
    [PersonalDataCheckGuard, 'a check done before', { session: member(doneCheck) }, TO_CHECK],
    [PersonalDataCheckGuard, 'an admin of the club', { session: member({ ...check, ...clubAdmin }) }, true],
    [PersonalDataCheckGuard, 'an admin', { session: member(check), isAdmin: true }, true],
    [
      PersonalDataCheckGuard,
      'an admin as members',
      { session: member(check), isAdmin: true, accessType: 'full' },
      TO_CHECK,
    ],
    [PersonalDataCheckInvalidGuard, 'a check', { session: member(check) }, true],
    [PersonalDataCheckInvalidGuard, 'no check', { session: member() }, '/'],
    [PersonalDataCheckInvalidGuard, 'an admin', { session: member(check), isAdmin: true }, '/'],

    [ConsentsGuard, 'no count', { session: member() }, true],
    [ConsentsGuard, 'open consents', { session: { ...member(), ...consents } }, TO_CONSENTS],
    [ConsentsGuard, 'open consents and a check', { session: { ...member(check), ...consents } }, TO_CHECK],
    [ConsentsGuard, 'open consents after a check', { session: { ...member(doneCheck), ...consents } }, TO_CONSENTS],
    [ConsentsGuard, 'an admin of the club', { session: { ...member(clubAdmin), ...consents } }, true],
    [ConsentsGuardPageGuard, 'no count', { session: member() }, true],
    [ConsentsGuardPageGuard, 'none open', { session: { ...member(), unconfirmed_consents_count: 0 } }, '/'],
    [ConsentsGuardPageGuard, 'open consents and a check', { session: { ...member(check), ...consents } }, TO_CHECK],
    [ConsentsGuardPageGuard, 'an admin', { session: { ...member(), ...consents }, isAdmin: true }, '/'],
  ])('%o, %s', async (guard, _, situation, expected) => {
    expect(await ask(guard, situation)).toBe(expected);
  });

  it('choose the only member without asking; the app starts anew', async () => {
    const answer = ask(ChooseMemberGuard, { session: { members: [{ id: 71 }] } });
    const winner = await Promise.race([answer, new Promise((resolve) => setTimeout(resolve, 20, 'still waiting'))]);
    expect(winner).toBe('still waiting');
    expect(selectMember).toHaveBeenCalledWith(71);
  });
});
