import { Injectable, type Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, switchMap } from 'rxjs';
import { whileOnSamePage } from '@core/pages/while-on-same-page';
import { DialogService } from '@core/platform/dialog.service';
import type { NotStatedAttendances } from './not-stated-attendances';

@Injectable({ providedIn: 'root' })
export class NotStatedAttendancesModalService {
  private readonly dialogs = inject(DialogService);
  private readonly translations = inject(TranslocoService);
  private readonly router = inject(Router);

  /** Who is expected but hasn't answered. The list follows what happens meanwhile. */
  openNotStatedEventAttendancesModal(
    attendances: NotStatedAttendances,
    parentInjector: Injector,
    presentingElement?: HTMLElement,
  ): Observable<unknown> {
    return defer(() => import('./not-stated-event-attendances-modal-content.component')).pipe(
      whileOnSamePage(this.router),
      switchMap(({ NotStatedEventAttendancesModalContentComponent: standaloneComponent }) =>
        this.dialogs.openDialog({
          title$: this.translations.selectTranslate<string>('modules.events/attendance.labels.not_stated_yet.abbr'),
          componentData: { standaloneComponent, parentInjector },
          componentParams: { attendances },
          presentingElement,
        }),
      ),
    );
  }
}
