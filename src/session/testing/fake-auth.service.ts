import { BehaviorSubject, type Observable, map } from 'rxjs';
import type { AuthService } from '@session/auth.service';
import { CurrentSession } from '@session/records/current-session';

/** What features ask of the session, in memory: push another session into `currentSession$`. */
export class FakeAuthService implements Pick<AuthService, 'currentSession$' | 'readyCurrentSession$' | 'isUserAdmin'> {
  readonly currentSession$: BehaviorSubject<CurrentSession | null>;
  readonly readyCurrentSession$: Observable<CurrentSession | null>;

  constructor(session: Record<string, unknown> | null = {}) {
    this.currentSession$ = new BehaviorSubject(session && new CurrentSession(session));
    this.readyCurrentSession$ = this.currentSession$;
  }

  isUserAdmin(): Observable<boolean> {
    return this.currentSession$.pipe(map((session) => !!session?.user?.is_admin));
  }
}
