import { Component, computed, effect, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type FormControl, type FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { map, startWith, switchMap } from 'rxjs';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { AttendanceTypesApiService } from '../../api/attendance-types-api.service';
import { EventsApiModule } from '../../api/events-api.module';
import type { AttendanceType } from '../../records/attendance-type';

export type AttendanceStatementForm = FormGroup<{
  attendance_type_id: FormControl<number | null>;
  attendance_note: FormControl<string | null>;
}>;

/** An answer for many events, and the words that it may need. */
@Component({
  selector: 'qor-attendance-statement-fields',
  imports: [
    EventsApiModule,
    LoadedComponent,
    ReactiveFormsModule,
    SelectControlShellComponent,
    TextareaControlComponent,
    TranslocoPipe,
  ],
  template: `
    <ng-container [formGroup]="form()">
      <qor-loaded [of]="types">
        <qor-select-control
          formControlName="attendance_type_id"
          [label]="'modules.events/labels.my_presence.val' | transloco"
          [labelOnTop]="true"
          [options]="options()"
        />
      </qor-loaded>
      <qor-textarea-control
        formControlName="attendance_note"
        [autoSize]="{ minRows: 2, maxRows: 2 }"
        [label]="'modules.events/labels.presence_note.val' | transloco"
        [labelOnTop]="true"
      />
    </ng-container>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
    }
  `,
})
export class AttendanceStatementFieldsComponent {
  private readonly attendanceTypes = inject(AttendanceTypesApiService);

  readonly form = input.required<AttendanceStatementForm>();
  readonly needsNote = input.required<(type: AttendanceType) => boolean>();

  protected readonly types = keepLoaded({
    load: () =>
      this.attendanceTypes.getAll().pipe(map((types) => types.filter(({ is_for_organizing }) => !is_for_organizing))),
  });
  protected readonly options = computed(() =>
    (this.types.value() ?? []).map((type) => ({ value: type.id, label: type.label, originalValue: type })),
  );
  private readonly chosenId = toSignal(
    toObservable(this.form).pipe(
      switchMap(({ controls: { attendance_type_id: id } }) => id.valueChanges.pipe(startWith(id.value))),
    ),
  );

  constructor() {
    effect(() => {
      const type = this.types.value()?.find(({ id }) => id === this.chosenId());
      const { attendance_note: note } = this.form().controls;
      note.setValidators(type && this.needsNote()(type) ? Validators.required : null);
      note.updateValueAndValidity();
    });
  }
}
