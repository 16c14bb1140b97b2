import type { Observable } from 'rxjs';
import type { AuthRequestOptions } from './base-auth.service';

/** The phone's place on the list of those who get the push messages of the selected login. */
export abstract class PushRegistrationService {
  /** Takes the phone off the list; nothing to do when push messages are not allowed. */
  abstract remove(options?: AuthRequestOptions): Observable<unknown>;
}
