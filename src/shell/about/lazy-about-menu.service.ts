import { Injectable, Injector, inject } from '@angular/core';
import { type Observable, defer, switchMap } from 'rxjs';
import type { AboutMenuService } from '@core/platform/about-menu.service';

/** Few open the menu, so its code comes when they do. */
@Injectable({ providedIn: 'root' })
export class LazyAboutMenuService implements AboutMenuService {
  private readonly injector = inject(Injector);

  openAboutMenu(): Observable<void> {
    return defer(() => import('./tarnfold-member-app-actions-sheets.service')).pipe(
      switchMap((m) => this.injector.get(m.TarnfoldMemberAppActionsSheetsService).openAboutMenu()),
    );
  }
}
