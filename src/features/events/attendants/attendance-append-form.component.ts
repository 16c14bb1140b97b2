import { Component, computed, effect, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { forkJoin, take } from 'rxjs';
import { type DataGridModifier, withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { PositionsApiService } from '@features/members/api/positions-api.service';
import { MemberControlComponent } from '@features/members/choosing/member-control.component';
import type { Member } from '@features/members/records/member';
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
import { TeamMemberToAttendanceMapperService } from '../attendance/team-member-to-attendance-mapper.service';
import { EventAttendance } from '../records/event-attendance';
import { EventAttendanceRole } from './event-attendance-role';

/** As what a member stands on the list of an event: as a player with a position, or as staff with a role. */
@Component({
  selector: 'qor-attendance-append-form',
  imports: [
    EventsApiModule,
    FormErrorsComponent,
    LoadedComponent,
    MemberControlComponent,
    ReactiveFormsModule,
    SelectControlShellComponent,
    TextareaControlComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      @if (canChooseMember()) {
        <qor-member-control
          formControlName="member"
          [additionalQueryModifiers]="offeredMembers()"
          [label]="'modules.members/labels.member.val' | transloco"
        />
      }
      @if (!canChooseMember() || member()) {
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
          @if (hasTypes()) {
            <qor-select-control
              formControlName="attendance_type_id"
              [label]="'modules.events/labels.presence.val' | transloco"
              [options]="typeOptions()"
            />
          }
          <qor-textarea-control formControlName="note" [label]="'shared/labels.note.val' | transloco" />
        </qor-loaded>
      }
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
  /** Adds a member; otherwise the form is about the one of its defaults. */
  readonly canChooseMember = input(false);
  readonly excludedMemberIds = input<readonly number[]>([]);
  /** Of members who are on the list in another role. */
  readonly knownAttendances = input<readonly EventAttendance[]>([]);

  readonly form = this.formBuilder.group({
    member: this.formBuilder.control<Member | null>({ value: null, disabled: true }, Validators.required),
    attendance_type_id: this.formBuilder.control<number | null>(null, Validators.required),
    position_id: this.formBuilder.control<number | null>(null),
    trainer_role_id: this.formBuilder.control<number | null>(null),
    note: this.formBuilder.control<string | null>(null),
  });

  /** Other events than trainings are answered with yes or no, by the member. */
  protected readonly hasTypes = signal(true);
  protected readonly member = toSignal(this.form.controls.member.valueChanges);
  protected readonly offeredMembers = computed((): DataGridModifier[] => {
    const ids = this.excludedMemberIds();
    return ids.length ? [withFilter('id', FilterOperator.NOT_IN, ids)] : [];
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

  constructor() {
    super();
    effect(() => {
      if (this.canChooseMember()) this.form.controls.member.enable();
    });
    effect(() => {
      const [member, types] = [this.member(), this.choices.value()?.types];
      if (!member || !types) return;
      const usual = TeamMemberToAttendanceMapperService.getDefaultAttendanceType(types);
      const known = this.knownAttendances().find(({ member_id }) => member_id === member.id);
      this.setDefaults(
        new EventAttendance({
          member_id: member.id,
          position_id: member.position_id,
          attendance_type_id: this.entered('attendance_type_id') ?? known?.attendance_type_id ?? usual?.id,
          note: this.entered('note') ?? known?.note,
        }),
      );
    });
  }

  setDefaults(attendance: EventAttendance): void {
    this.attendance = attendance;
    if (attendance.event && !attendance.event.isTraining) {
      this.hasTypes.set(false);
      this.form.controls.attendance_type_id.disable();
    }
    const { attendance_type_id = null, trainer_role_id = null, note = null } = attendance;
    const position_id = attendance.position_id ?? attendance.member?.position_id ?? null;
    this.form.patchValue({ attendance_type_id, position_id, trainer_role_id, note });
  }

  /** What was chosen for one member holds for the next one, too. */
  private entered<Name extends 'attendance_type_id' | 'note'>(name: Name) {
    const { dirty, value } = this.form.controls[name];
    return dirty ? (value as (typeof this.form.value)[Name]) : null;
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
