import type { Observable } from 'rxjs';

/** The app's version, help, release notes and the way to support. */
export abstract class AboutMenuService {
  /** Speaks once the menu is shown. */
  abstract openAboutMenu(): Observable<void>;
}
