import { TestBed } from '@angular/core/testing';
import { type ActivatedRouteSnapshot, Router, type RouterStateSnapshot } from '@angular/router';
import { BehaviorSubject, firstValueFrom, of } from 'rxjs';
import { AuthService } from '@session/auth.service';
import { CurrentSession } from '@session/records/current-session';
import { AuthGuard } from './auth.guard';

const signedIn = new CurrentSession({ user: { id: 7 }, club: { id: 12 } });
const signedOut = new CurrentSession({ club: { id: 12 } });
const unanswered = new CurrentSession();

describe('AuthGuard', () => {
  interface Case {
    name: string;
    hasLogin?: boolean;
    session: CurrentSession | null;
    /** What a second try gives; none must be made without it. */
    secondTry?: CurrentSession | null;
    passes: boolean;
    logsOut: boolean;
  }
  const cases: Case[] = [
    { name: 'a signed-in user', session: signedIn, passes: true, logsOut: false },
    { name: 'a login that the gateway no longer knows', session: signedOut, passes: false, logsOut: true },
    { name: 'a login without tokens', hasLogin: false, session: signedIn, passes: false, logsOut: true },
    { name: 'a gateway that is back', session: unanswered, secondTry: signedIn, passes: true, logsOut: false },
    { name: 'a gateway in trouble', session: unanswered, secondTry: unanswered, passes: false, logsOut: false },
    { name: 'no connection', session: null, secondTry: null, passes: false, logsOut: false },
    { name: 'a login ended meanwhile', session: null, secondTry: signedOut, passes: false, logsOut: true },
  ];
  it.each(cases)('$name', async ({ hasLogin = true, session, secondTry, passes, logsOut }) => {
    const logout = vi.fn(() => of(undefined));
    const checkCurrentSession = vi.fn(() => of(secondTry));
    const navigate = vi.fn();
    const auth = {
      isInitialized$: of(undefined),
      currentSession$: new BehaviorSubject(session),
      isUserLoggedIn: () => of(hasLogin),
      checkCurrentSession,
      logout,
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: AuthService, useValue: auth },
        { provide: Router, useValue: { navigate } },
      ],
    });
    const state = { url: '/in-club/dashboard' } as RouterStateSnapshot;
    const answer = TestBed.inject(AuthGuard).canActivate({} as ActivatedRouteSnapshot, state);
    expect(await firstValueFrom(answer)).toBe(passes);
    expect(logout).toHaveBeenCalledTimes(Number(logsOut));
    expect(checkCurrentSession).toHaveBeenCalledTimes(Number(secondTry !== undefined));
    if (logsOut) {
      expect(navigate).toHaveBeenCalledWith(['/login'], {
        replaceUrl: true,
        queryParams: { returnUrl: '/in-club/dashboard' },
      });
    }
  });
});
