import { Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { forkJoin, take } from 'rxjs';
import { PositionsApiService } from '@features/members/api/positions-api.service';
import { TrainerRolesApiService } from '@features/teams/api/trainer-roles-api.service';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import type { ModalForm } from '@forms/modal-form/modal-form';
import { FormErrorsComponent } from '@forms/validation-display/form-errors.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { AttendanceTypesApiService } from '../api/attendance-types-api.service';
import { EventsApiModule } from '../api/events-api.module';
import { EventAttendance } from '../records/event-attendance';
import { EventAttendanceRole } from './event-attendance-role';

/** As what a member stands on the list of an event: as a player with a position, or as staff with a role. */
@Component({
  selector: 'qor-attendance-append-form',
  imports: [
    EventsApiModule,
    FormErrorsComponent,
    LoadedComponent,
    ReactiveFormsModule,
    SelectControlShellComponent,
    TextareaControlComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-loaded [of]="choices">
        <qor-select-control
          [allowClear]="true"
          [formControlName]="isPlayer() ? 'position_id' : 'trainer_role_id'"
          [label]="
            (isPlayer()
              ? 'modules.teams/team_members.labels.position.val'
              : 'modules.teams/team_members.labels.organizer_role.val'
            ) | transloco
          "
          [options]="roleOptions()"
        />
        <qor-select-control
          formControlName="attendance_type_id"
          [label]="'modules.events/labels.presence.val' | transloco"
          [options]="typeOptions()"
        />
        <qor-textarea-control formControlName="note" [label]="'shared/labels.note.val' | transloco" />
      </qor-loaded>
      <qor-form-errors />
      <input type="submit" hidden />
    </form>
  `,
  styles: `
    qor-loaded {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
    }
  `,
})
export class AttendanceAppendFormComponent
  extends BaseFormComponent<EventAttendance>
  implements ModalForm<EventAttendance>
{
  private readonly types = inject(AttendanceTypesApiService);
  private readonly positions = inject(PositionsApiService);
  private readonly trainerRoles = inject(TrainerRolesApiService);
  private attendance?: EventAttendance;

  readonly attendanceRole = input.required<EventAttendanceRole>();

  readonly form = this.formBuilder.group({
    attendance_type_id: this.formBuilder.control<number | null>(null, Validators.required),
    position_id: this.formBuilder.control<number | null>(null),
    trainer_role_id: this.formBuilder.control<number | null>(null),
    note: this.formBuilder.control<string | null>(null),
  });

  protected readonly isPlayer = computed(() => this.attendanceRole() === EventAttendanceRole.player);

  protected readonly choices = keepLoaded({
    load: () =>
      forkJoin({
        types: this.types.getAll().pipe(take(1)),
        positions: this.positions.getAll().pipe(take(1)),
        trainerRoles: this.trainerRoles.getAll().pipe(take(1)),
      }),
  });
  protected readonly typeOptions = computed(() => toOptions(this.choices.value()?.types, ({ label }) => label));
  protected readonly roleOptions = computed(() => {
    const { positions, trainerRoles } = this.choices.value() ?? {};
    return this.isPlayer() ? toOptions(positions, ({ name }) => name) : toOptions(trainerRoles, ({ name }) => name);
  });

  setDefaults(attendance: EventAttendance): void {
    this.attendance = attendance;
    const { attendance_type_id = null, trainer_role_id = null, note = null } = attendance;
    const position_id = attendance.position_id ?? attendance.member?.position_id ?? null;
    this.form.setValue({ attendance_type_id, position_id, trainer_role_id, note });
  }

  submitForm(): void {
    this.validateForm();
    const { attendance_type_id, position_id, trainer_role_id, note } = this.form.getRawValue();
    if (!this.form.valid || !this.attendance) return;
    const { id, member_id } = this.attendance;
    const role = this.isPlayer() ? { is_player: true, position_id } : { is_organizer: true, trainer_role_id };
    this.emitValue(new EventAttendance({ id, member_id, attendance_type_id, note, ...role }));
  }
}

function toOptions<T extends { id: number }>(
  records: readonly T[] | undefined,
  labelOf: (record: T) => string | null | undefined,
): SelectControlOption[] {
  return (records ?? []).map((record) => ({ value: record.id, label: labelOf(record) ?? '' }));
}
