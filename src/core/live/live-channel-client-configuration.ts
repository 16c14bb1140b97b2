import { App } from '@capacitor/app';
import { Observable, combineLatest, distinctUntilChanged, fromEvent, map, of, startWith, switchMap } from 'rxjs';
import type { LiveChannelClientConfiguration } from './live-channel-client-configuration.token';

/** What a connection needs of the selected login. */
export interface LiveChannelLogin {
  access_token?: { token?: string | null } | null;
  club?: { id?: number | null; baseUrl?: string | null } | null;
}

/**
 * Follows the selected login while the app is in front, and gives null while it isn't. The login is published again
 * after every look at the session; only another token is a reason to connect again. So is every return to the app, for
 * the phone may have cut the connection meanwhile, and every return of the signal: whoever listens then asks for what
 * they have missed.
 */
export function liveChannelClientConfiguration(
  selectedLogin$: Observable<LiveChannelLogin | null | undefined>,
  isAppActive$ = appStateChanges(),
  signalReturns$: Observable<unknown> = fromEvent(window, 'online'),
): Observable<LiveChannelClientConfiguration | null> {
  const configuration$ = selectedLogin$.pipe(
    map(toConfiguration),
    distinctUntilChanged((previous, next) => previous?.accessToken === next?.accessToken),
  );
  return combineLatest([
    isAppActive$.pipe(startWith(true), distinctUntilChanged()),
    signalReturns$.pipe(startWith(undefined)),
  ]).pipe(switchMap(([isActive]) => (isActive ? configuration$ : of(null))));
}

function toConfiguration(login: LiveChannelLogin | null | undefined): LiveChannelClientConfiguration | null {
  const { club, access_token } = login ?? {};
  if (!access_token?.token || !club?.id || !club.baseUrl) return null;
  return { host: club.baseUrl, accessToken: access_token.token, additionalAuthHeaders: { club: String(club.id) } };
}

function appStateChanges(): Observable<boolean> {
  return new Observable((subscriber) => {
    const listener = App.addListener('appStateChange', ({ isActive }) => subscriber.next(isActive));
    return () => void listener.then((handle) => handle.remove());
  });
}
