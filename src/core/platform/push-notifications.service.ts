import type { Observable } from 'rxjs';

/** The user doesn't want push messages. */
export class PushNotificationsNotGrantedError extends Error {
  override name = 'PushNotificationsNotGrantedError';
}

/** Names this phone at the push service. */
export interface PushToken {
  value: string;
}

/** What the gateway sent along with a message; the values arrive as texts. */
export type PushMessageData = Readonly<Record<string, unknown>>;

export abstract class PushNotificationsService {
  /** Speaks once, when a tap can no longer be missed; also where there are no push messages. */
  abstract readonly isInitialized$: Observable<void>;
  /** The messages that the user taps, the one that opened the app among them. */
  abstract readonly actionPerformed$: Observable<PushMessageData>;
  abstract isAllowed(): Observable<boolean>;
  /** Asks the user when nothing is decided yet; fails with `PushNotificationsNotGrantedError` when they refuse. */
  abstract requestToken(): Observable<PushToken>;
}
