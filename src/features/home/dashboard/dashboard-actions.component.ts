import { Component, DestroyRef, inject } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, combineLatest, finalize, map, take } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { AuthModalFormsService } from '@features/club-access/switching/auth-modal-forms.service';
import { EventModalFormsModule } from '@features/events/planning/event-modal-forms.module';
import { EventModalFormsService } from '@features/events/planning/event-modal-forms.service';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

/** What members do from time to time, each in a dialog. */
@Component({
  selector: 'qor-dashboard-actions',
  imports: [DynamicActionListComponent, EventModalFormsModule, TranslocoPipe],
  template: `
    <qor-dynamic-action-list [heading]="'shared/labels.available_actions.val' | transloco" [items]="items" />
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class DashboardActionsComponent {
  private readonly translations = inject(TranslocoService);
  private readonly eventForms = inject(EventModalFormsService);
  private readonly modalForms = inject(AuthModalFormsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly destroyRef = inject(DestroyRef);
  private readonly session$ = inject(AuthService).currentSession$;
  private readonly club$ = this.session$.pipe(map((session) => session?.club?.configuration));

  private isModalOpening = false;

  protected readonly items: readonly DynamicActionListItem[] = [
    {
      ...this.row('modules.events/actions.state_attendance_range.val', 'member-actions-v2-bulk-attendance'),
      isAvailable$: combineLatest([
        inject(GlobalPermissionsService).canActiveMember$({
          objectReferenceType: REFERENCE_TYPE.attendance,
          permissionType: 'access',
        }),
        this.club$,
      ]).pipe(map(([mayAccess, club]) => mayAccess && !!club?.isBulkAttendanceAllowed)),
      action: () => this.open(this.eventForms.openStateAttendanceForm({ presentingElement: this.outlet?.nativeEl })),
    },
    {
      ...this.row('modules.clubs/actions.show_club_contacts.val', 'member-actions-v2-club-info'),
      action: () => this.open(this.modalForms.openCurrentClubInformationModal(this.outlet?.nativeEl)),
    },
  ];

  private row(label: string, icon: string) {
    return { type: 'dialog' as const, label$: this.translations.selectTranslate<string>(label), icon: { name: icon } };
  }

  /** One at a time: people tap again while nothing shows yet. */
  private open(dialog$: Observable<unknown>): void {
    if (this.isModalOpening) return;
    this.isModalOpening = true;
    dialog$
      .pipe(
        take(1),
        finalize(() => (this.isModalOpening = false)),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe();
  }
}
