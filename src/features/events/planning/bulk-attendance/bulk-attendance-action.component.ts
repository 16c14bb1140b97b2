import { Component, inject } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoService } from '@jsverse/transloco';
import { combineLatest, map } from 'rxjs';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { EventModalFormsModule } from '../event-modal-forms.module';
import { EventModalFormsService } from '../event-modal-forms.service';

/** "Bulk attendance or excuse", where the club allows it. */
@Component({
  selector: 'qor-bulk-attendance-action',
  imports: [DynamicActionListComponent, EventModalFormsModule],
  template: `<qor-dynamic-action-list [items]="items" />`,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class BulkAttendanceActionComponent {
  private readonly modalForms = inject(EventModalFormsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  protected readonly items: readonly DynamicActionListItem[] = [
    {
      type: 'dialog',
      label$: inject(TranslocoService).selectTranslate('modules.events/actions.state_attendance_range.val'),
      icon: { name: 'member-actions-v2-bulk-attendance', color: 'secondary' },
      isAvailable$: combineLatest([
        inject(GlobalPermissionsService).canActiveMember$({
          objectReferenceType: REFERENCE_TYPE.attendance,
          permissionType: 'access',
        }),
        inject(AuthService).currentSession$,
      ]).pipe(map(([mayAccess, session]) => mayAccess && !!session?.club?.configuration?.isBulkAttendanceAllowed)),
      action: () => this.openStateAttendanceForm(),
    },
  ];

  /** A second tap opens no second dialog. */
  private openStateAttendanceForm(): void {
    this.modalForms.openStateAttendanceForm({ presentingElement: this.outlet?.nativeEl }).subscribe();
  }
}
