import type { Observable } from 'rxjs';

/** The keyboard on the phone's screen. */
export abstract class KeyboardService {
  /** Speaks at once, then with every change. */
  abstract readonly isVisible$: Observable<boolean>;
}
