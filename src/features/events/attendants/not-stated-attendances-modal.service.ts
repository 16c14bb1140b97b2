import { Injectable, type Injector, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, switchMap, takeUntil } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';
import { nextPage } from '../next-page';
import type { NotStatedAttendances } from './not-stated-attendances';

@Injectable({ providedIn: 'root' })
export class NotStatedAttendancesModalService {
  private readonly dialogs = inject(DialogService);
  private readonly translations = inject(TranslocoService);
  private readonly nextPage$ = nextPage();

  /** Who is expected but hasn't answered. The list follows what happens meanwhile. */
  openNotStatedEventAttendancesModal(
    attendances: NotStatedAttendances,
    parentInjector: Injector,
    presentingElement?: HTMLElement,
  ): Observable<unknown> {
    return defer(() => import('./not-stated-event-attendances-modal-content.component')).pipe(
      takeUntil(this.nextPage$),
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
