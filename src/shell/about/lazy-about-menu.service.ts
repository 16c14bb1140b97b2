import { Injectable } from '@angular/core';
import { type Observable, defer, switchMap } from 'rxjs';
import { injectLater } from '@core/lib/inject-later';
import type { AboutMenuService } from '@core/platform/about-menu.service';

/** Few open the menu, so its code comes when they do. */
@Injectable({ providedIn: 'root' })
export class LazyAboutMenuService implements AboutMenuService {
  private readonly sheets = injectLater(() =>
    import('./tarnfold-member-app-actions-sheets.service').then((m) => m.TarnfoldMemberAppActionsSheetsService),
  );

  openAboutMenu(): Observable<void> {
    return defer(this.sheets).pipe(switchMap((sheets) => sheets.openAboutMenu()));
  }
}
