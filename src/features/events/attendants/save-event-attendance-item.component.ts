import { Component, computed, inject, input } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { ToastService } from '@core/platform/toast.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { AlertComponent } from '@kit/alert/alert.component';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { EventAttendanceLimitService } from '../attendance/event-attendance-limit.service';
import { EventRightsService } from '../attendance/event-rights.service';
import { EventsServicesModule } from '../events-services.module';
import type { Event } from '../records/event';
import { EventsModalFormsModule, EventsModalFormsService } from './events-modal-forms.service';

/** Tells trainers who has saved the sheet of a training and how long it can be changed, or that it waits for them. */
@Component({
  selector: 'qor-save-event-attendance-item',
  imports: [
    AlertComponent,
    EventsModalFormsModule,
    EventsServicesModule,
    TarnfoldDynamicValueListComponent,
    TranslocoPipe,
  ],
  template: `
    @if (isShown()) {
      @if (event().attendance_saved_at) {
        <qor-tarnfold-dynamic-value-list [values]="values()" />
      } @else {
        <button type="button" (click)="openManageAttendance()">
          <qor-alert
            qorAtom="warning"
            [heading]="'modules.events/attendance.hints.attendance_not_saved.abbr' | transloco"
          />
        </button>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    :host:not(:has(*)) {
      display: none;
    }

    button {
      width: 100%;
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      cursor: pointer;
    }
  `,
})
export class SaveEventAttendanceItemComponent {
  private readonly modalForms = inject(EventsModalFormsService);
  private readonly limit = inject(EventAttendanceLimitService);
  private readonly rights = inject(EventRightsService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  readonly event = input.required<Event>();

  protected readonly isShown = computed(
    () =>
      this.event().isTraining &&
      this.permissions.canActiveMember({
        object: this.event(),
        permission: 'manage',
        relatedObjectType: REFERENCE_TYPE.attendance,
      }),
  );

  protected readonly values = computed((): DynamicValueListItem[] => {
    const { attendance_saved_at, attendance_saved_author } = this.event();
    return [
      this.date('modules.events/attendance.labels.attendance_saved.val', attendance_saved_at),
      this.text('modules.members/labels.member.val', attendance_saved_author?.name),
      this.editing(),
    ];
  });

  protected openManageAttendance(): void {
    const event = this.event();
    const isTooLate = this.limit.isEventAfterAttendanceLimit(event) && event.is_attendance_closed;
    if (isTooLate && event.attendance_saved_at) {
      this.toasts.error(
        this.translations.translate('modules.events/attendance.hints.can_not_be_updated.title'),
        this.translations.translate('modules.events/attendance.hints.can_not_be_updated.desc'),
      );
      return;
    }
    this.modalForms.openManageAttendanceModal(event, this.outlet?.nativeEl).subscribe();
  }

  /** Clubs without a limit have no last day to name. */
  private editing(): DynamicValueListItem {
    const event = this.event();
    if (this.rights.canActiveMemberUpdateAttendance(event)) {
      const until = this.limit.getEventLastPossibleAttendanceSaveDate(event);
      return {
        ...this.date('modules.events/attendance.hints.can_be_updated_until.abbr', until),
        action: () => this.openManageAttendance(),
      };
    }
    const answer = this.translations.translate<string>('modules.events/attendance.hints.can_not_be_updated.abbr');
    return this.text('shared/labels.editing.val', answer);
  }

  private date(label: string, value: Date | null | undefined): DynamicValueListItem {
    return { ...this.text(label, value), type: 'date', params: { value, format: FancyDateFormat.fancyDateTime } };
  }

  private text(label: string, value: unknown): DynamicValueListItem {
    return { type: 'text', label$: this.translations.selectTranslate<string>(label), params: { value } };
  }
}
