import { AsyncPipe } from '@angular/common';
import { Component, effect, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { of } from 'rxjs';
import { MemberControlComponent } from '@features/members/choosing/member-control.component';
import type { Member } from '@features/members/records/member';
import {
  type InitialValueIdentifier,
  asInitialValueIdentifier,
} from '@forms/controls/fulltext-select/initial-value-identifier';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { ModalFormFooterComponent } from '@forms/modal-form/modal-form-footer.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { ButtonComponent } from '@kit/button/button.component';
import { knownAttendanceTypes } from '../../answer/known-attendance-types';
import { EventsApiModule } from '../../api/events-api.module';
import { AttendanceAppendFormComponent } from '../../attendants/attendance-append-form.component';
import { EventAttendanceRole } from '../../attendants/event-attendance-role';
import { EventAttendance } from '../../records/event-attendance';

/** Who stands on the list of a new event from the start, all with the same answer. */
@Component({
  selector: 'qor-event-players-form',
  imports: [
    AsyncPipe,
    AttendanceAppendFormComponent,
    ButtonComponent,
    EventsApiModule,
    FormsUiModule,
    MemberControlComponent,
    ModalFormFooterComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-member-control
        formControlName="members"
        mode="multiple"
        [label]="'modules.members/labels.member.val' | transloco"
      />
    </form>
    <qor-attendance-append-form [attendanceRole]="role" (formSubmit)="takeAnswer($event)" />
    <qor-modal-form-footer>
      @if (hasMembers()) {
        <qor-button color="danger" fill="transparent" (click)="emitValue([])">{{
          'shared/actions.abort.val' | transloco
        }}</qor-button>
      }
      <qor-button [isLoading]="isLoading$ | async" (click)="submitForm()">{{
        'shared/actions.confirm.val' | transloco
      }}</qor-button>
    </qor-modal-form-footer>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
      padding: var(--qor-space-4) var(--qor-space-4) 0;
    }
  `,
})
export class EventPlayersFormComponent extends BaseFormComponent<EventAttendance[]> {
  private readonly answer = viewChild.required(AttendanceAppendFormComponent);

  readonly form = this.formBuilder.group({
    members: this.formBuilder.control<Member[] | InitialValueIdentifier | null>(null, Validators.required),
  });

  /** One of those who were chosen before. */
  private readonly chosen = signal<EventAttendance | null>(null);
  private readonly types = knownAttendanceTypes(this.chosen);
  protected readonly role = EventAttendanceRole.player;
  protected readonly isLoading$ = this.modalFormProperties?.isLoading$ ?? of(false);
  private readonly members = toSignal(this.form.controls.members.valueChanges);
  protected readonly hasMembers = (): boolean => !!this.members();

  constructor() {
    super();
    effect(() => {
      const types = this.types();
      const usual = types.find(({ is_default }) => is_default) ?? types[0];
      this.answer().setDefaults(this.chosen() ?? new EventAttendance({ attendance_type_id: usual?.id }));
    });
  }

  setDefaults(attendances: readonly EventAttendance[]): void {
    const [first] = attendances;
    if (!first) return;
    this.form.setValue({ members: asInitialValueIdentifier(attendances.map(({ member_id }) => member_id)) });
    this.chosen.set(first);
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.answer().submitForm();
  }

  protected takeAnswer(answer: EventAttendance): void {
    const members = (this.form.value.members ?? []) as Member[];
    this.emitValue(members.map(({ id: member_id }) => new EventAttendance({ ...answer, member_id })));
  }
}
