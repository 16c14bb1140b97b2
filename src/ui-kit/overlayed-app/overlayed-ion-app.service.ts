import type { ComponentPortal } from '@angular/cdk/portal';
import { Injectable } from '@angular/core';
import { ReplaySubject } from 'rxjs';

/** None, an empty one, or one with an element. */
export type AppOverlay = boolean | ComponentPortal<unknown>;

/** Hides the app behind an overlay while a native view has to show through the page. The app itself stays alive. */
@Injectable({ providedIn: 'root' })
export class OverlayedIonAppService {
  private readonly overlay$ = new ReplaySubject<AppOverlay>(1);

  readonly appOverlay$ = this.overlay$.asObservable();

  showOverlay(portal?: ComponentPortal<unknown>): void {
    this.overlay$.next(portal ?? true);
  }

  hideOverlay(): void {
    this.overlay$.next(false);
  }
}
