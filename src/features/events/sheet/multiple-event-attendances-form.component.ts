import { Component, ElementRef, computed, input, signal, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { changeRecord } from '@core/entity/change-record';
import { drawnCount } from '@core/lib/drawn-count';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import type { ModalForm } from '@forms/modal-form/modal-form';
import { ModalFormFooterComponent } from '@forms/modal-form/modal-form-footer.component';
import { ButtonComponent } from '@kit/button/button.component';
import { ClickDropdownDirective } from '@kit/dropdown/click-dropdown.directive';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { AnyEventAttendanceTypePipe } from '../answer/any-event-attendance-type.pipe';
import { AttendanceTypeIconComponent } from '../answer/attendance-type-icon.component';
import { knownAttendanceTypes } from '../answer/known-attendance-types';
import { EventsApiModule } from '../api/events-api.module';
import type { AttendanceType } from '../records/attendance-type';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';
import { groupAttendantsByRole } from '../records/group-attendants-by-role';

/** Gives all rows that are ticked the same answer. */
@Component({
  selector: 'qor-multiple-event-attendances-form',
  imports: [
    AnyEventAttendanceTypePipe,
    AttendanceTypeIconComponent,
    ButtonComponent,
    CheckboxControlShellComponent,
    ClickDropdownDirective,
    EventsApiModule,
    IonItem,
    ItemListComponent,
    ModalFormFooterComponent,
    ReactiveFormsModule,
    TranslocoPipe,
  ],
  template: `
    @for (section of sections(); track section.heading) {
      @if (section.rows.length) {
        <qor-item-list [class.growing]="drawn() < section.rows.length" [heading]="section.heading | transloco">
          @for (row of section.rows.slice(0, drawn()); track row.member_id) {
            <ion-item>
              @let control = ticks()[row.member_id];
              <qor-checkbox-control [formControl]="control" [label]="row.member?.full_name" />
              @if (row | anyEventAttendanceType: event(); as type) {
                <qor-attendance-type-icon slot="end" [attendanceType]="type" />
              }
            </ion-item>
          }
        </qor-item-list>
      }
    }
    <qor-modal-form-footer [isInReach]="true">
      <qor-button
        #picker
        [qorClickDropdown]="typeItems()"
        [qorDropdownTitle]="'shared/labels.choose_variant.val' | transloco"
        >{{ 'modules.events/attendance.actions.bulk_set_attendance.val' | transloco }}</qor-button
      >
    </qor-modal-form-footer>
  `,
  styles: `
    :host {
      --attendance-type-icon-size: 20px;

      display: flex;
      flex: 1;
      flex-direction: column;
      gap: var(--qor-space-4);
      padding: var(--qor-space-4) var(--qor-space-4) 0;
    }

    qor-checkbox-control {
      flex: 1;
    }

    /* It stands at the lower edge from the beginning. */
    qor-modal-form-footer {
      visibility: visible;
    }
  `,
})
export class MultipleEventAttendancesFormComponent
  extends BaseFormComponent<readonly EventAttendance[]>
  implements ModalForm<readonly EventAttendance[]>
{
  private readonly picker = viewChild.required<unknown, ElementRef<HTMLElement>>('picker', { read: ElementRef });

  readonly event = input.required<Event>();

  readonly form = this.formBuilder.nonNullable.record<boolean>({});

  protected readonly rows = signal<readonly EventAttendance[]>([]);
  protected readonly ticks = signal(this.form.controls);
  private readonly types = knownAttendanceTypes(this.event);

  protected readonly sections = computed(() => {
    const { playerMembers, organizerMembers, otherMembers } = groupAttendantsByRole(this.rows());
    return [
      { heading: 'modules.events/labels.attendance_list.val', rows: playerMembers },
      { heading: 'modules.events/labels.organizers.val', rows: organizerMembers },
      { heading: 'modules.events/team_attendance_overview.labels.rest_event_types.title', rows: otherMembers },
    ];
  });

  /** Of each section. */
  protected readonly drawn = drawnCount(() => Math.max(...this.sections().map(({ rows }) => rows.length)), 2);

  protected readonly typeItems = computed((): DropdownItem[] =>
    this.types().map((type) => ({ title: type.label ?? '', action: () => this.state(type) })),
  );

  setDefaults(rows: readonly EventAttendance[]): void {
    for (const { member_id } of rows) this.form.addControl(`${member_id}`, this.formBuilder.nonNullable.control(false));
    this.ticks.set({ ...this.form.controls });
    this.rows.set(rows);
  }

  /** From the header too, the answer comes first. */
  submitForm(): void {
    this.picker().nativeElement.click();
  }

  /** Ticks alone are no reason to ask before they are left. */
  override registerAsSafelyDeactivatedForm(): void {
    return;
  }

  private state(attendance_type: AttendanceType): void {
    const change = { attendance_type, attendance_type_id: attendance_type.id };
    this.emitValue(this.rows().map((row) => (this.form.value[row.member_id] ? changeRecord(row, change) : row)));
  }
}
