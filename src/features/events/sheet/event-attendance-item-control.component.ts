import { Component, computed, inject, input, model } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { changeRecord } from '@core/entity/change-record';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { HoverDropdownDirective } from '@kit/dropdown/hover-dropdown.directive';
import { IconComponent } from '@kit/icon/icon.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { AnyEventAttendanceTypePipe } from '../answer/any-event-attendance-type.pipe';
import { AttendanceTypeIconComponent } from '../answer/attendance-type-icon.component';
import {
  type AttendanceTypeChoice,
  AttendanceTypesAsDropdownItemsPipe,
} from '../answer/attendance-types-as-dropdown-items.pipe';
import { AttendantComponent } from '../attendants/attendant.component';
import type { EventAttendanceRole } from '../attendants/event-attendance-role';
import type { AttendanceType } from '../records/attendance-type';
import type { EventAttendance } from '../records/event-attendance';
import { AttendanceFormsModule, AttendanceFormsService } from '../attendants/attendance-forms.service';

/** One row of a sheet. A tap on the icon changes whether the member came, a tap on the name everything else. */
@Component({
  selector: 'qor-event-attendance-item-control',
  imports: [
    AnyEventAttendanceTypePipe,
    AttendanceFormsModule,
    AttendanceTypeIconComponent,
    AttendanceTypesAsDropdownItemsPipe,
    AttendantComponent,
    HoverDropdownDirective,
    IconComponent,
    TranslocoPipe,
  ],
  template: `
    @let row = eventAttendance();
    <button
      type="button"
      class="attendant"
      [disabled]="!attendanceRole()"
      (click)="handleEventAttendanceItemControlClick()"
    >
      <qor-attendant [eventAttendance]="row" [hasTypeIcon]="false" />
      <qor-icon
        icon="notes-edit"
        width="16px"
        [attr.aria-label]="row.note ? ('shared/labels.note.val' | transloco) : null"
        [attr.role]="row.note ? 'img' : null"
        [class.empty]="!row.note"
      />
    </button>
    @if (choice(); as choice) {
      @let type = row | anyEventAttendanceType: row.event;
      <button
        type="button"
        class="type"
        [attr.aria-label]="row.member?.full_name + ': ' + (type?.label ?? '–')"
        [qorDropdownTitle]="'modules.events/attendance.labels.stated_their_attendance.val' | transloco"
        [qorHoverDropdown]="attendanceTypes() | attendanceTypesAsDropdownItems: choice"
      >
        @if (type) {
          <qor-attendance-type-icon [attendanceType]="type" />
        } @else {
          <qor-icon icon="question-in-full-circle" width="16px" />
        }
      </button>
    }
  `,
  styles: `
    :host {
      --attendance-type-icon-size: 22px;

      display: flex;
      align-items: stretch;
      width: 100%;
    }

    button {
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
    }

    .attendant {
      display: flex;
      flex: 1;
      align-items: center;
      gap: var(--qor-space-2);
      min-width: 0;
      min-height: var(--qor-touch-target);

      qor-icon {
        flex: none;
        margin-inline-end: var(--qor-space-3);
      }
    }

    .empty {
      color: var(--theme-color-medium-text);
    }

    /* Cold fingers need the whole end of the row. */
    .type {
      display: grid;
      place-items: center;
      width: 64px;
      margin-block: calc(-1 * var(--qor-space-2));
      border-inline-start: 1px solid var(--theme-line);
    }
  `,
})
export class EventAttendanceItemControlComponent {
  private readonly forms = inject(AttendanceFormsService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly translations = inject(TranslocoService);

  /** Changes come as a new record. */
  readonly eventAttendance = model.required<EventAttendance>();
  readonly attendanceTypes = input<readonly AttendanceType[]>([]);
  /** Decides what a tap on the name offers; nothing without one. */
  readonly attendanceRole = input<EventAttendanceRole | null>(null);

  protected readonly choice = computed<AttendanceTypeChoice | null>(() => {
    const { event, attendance_type: existingAttendanceType } = this.eventAttendance();
    if (!event || !this.attendanceTypes().length) return null;
    return {
      event,
      existingAttendanceType,
      action: (id) => this.tryChangeAttendanceType(id),
      canActiveMemberManageEventAttendance: this.permissions.canActiveMember({
        object: event,
        permission: 'manage',
        relatedObjectType: REFERENCE_TYPE.attendance,
      }),
    };
  });

  protected tryChangeAttendanceType(attendance_type_id: number): void {
    this.eventAttendance.update((row) =>
      changeRecord(row, { attendance_type_id, attendance_type: this.typeOf(attendance_type_id) }),
    );
  }

  protected handleEventAttendanceItemControlClick(): void {
    const role = this.attendanceRole();
    if (!role) return;
    const row = this.eventAttendance();
    this.forms
      .changeRow(
        role,
        row,
        row.member?.full_name ?? this.translations.translate('modules.events/actions.update_attendant.val'),
      )
      .subscribe((changed) => {
        const { attendance_type_id, note = null, position_id, trainer_role_id } = changed;
        const attendance_type = this.typeOf(attendance_type_id);
        this.eventAttendance.set(
          changeRecord(row, { attendance_type_id, attendance_type, note, position_id, trainer_role_id }),
        );
      });
  }

  private typeOf(id: number | null | undefined): AttendanceType | null {
    return this.attendanceTypes().find((type) => type.id === id) ?? null;
  }
}
