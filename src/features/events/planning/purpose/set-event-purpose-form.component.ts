import { Component, type OnInit, computed, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { EnumeratorControlComponent } from '@features/enumerators/elements/enumerator-control.component';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import type { Event } from '../../records/event';
import { EventPurpose } from '../../records/event-purpose';
import { SetEventPurposePayload } from '../../records/set-event-purpose-payload';

export type ConvertibleEvent = Pick<Event, 'id' | 'is_active' | 'positiveAttendance'>;

/** Turns a general event into one that members are nominated for, apply for or help at. */
@Component({
  selector: 'qor-set-event-purpose-form',
  imports: [CheckboxControlShellComponent, EnumeratorControlComponent, FormsUiModule, HintComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.events/set_purpose.actions.set_purpose.desc' | transloco" />
      <qor-enumerator-control
        formControlName="purpose"
        [enumerator]="enumerator"
        [label]="'modules.events/set_purpose.labels.new_purpose.val' | transloco"
        [labelOnTop]="true"
        [modificationFunction]="withoutNone"
      />
      <qor-checkbox-control
        formControlName="keep_active"
        [helpText]="'modules.events/set_purpose.labels.keep_active.desc' | transloco"
        [label]="'modules.events/set_purpose.labels.keep_active.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-checkbox-control
        formControlName="keep_attending"
        [helpText]="'modules.events/set_purpose.labels.keep_attendants.desc' | transloco"
        [label]="('modules.events/set_purpose.labels.keep_attendants.val' | transloco) + count()"
        [labelOnTop]="true"
      />
      <qor-form-errors />
    </form>
  `,
})
export class SetEventPurposeFormComponent extends BaseFormComponent<SetEventPurposePayload> implements OnInit {
  readonly event = input.required<ConvertibleEvent>();

  readonly form = this.formBuilder.group({
    purpose: this.formBuilder.control<EventPurpose | null>(null, Validators.required),
    keep_active: this.formBuilder.control<boolean | null>(false),
    keep_attending: this.formBuilder.control<boolean | null>(false),
  });

  protected readonly enumerator = EnumeratorName.event_purpose;
  protected readonly count = computed(() => {
    const { positiveAttendance } = this.event();
    return positiveAttendance ? ` (${positiveAttendance})` : '';
  });

  /** There is nothing to keep of what an event doesn't have. */
  ngOnInit(): void {
    const { keep_active, keep_attending } = this.form.controls;
    const { is_active, positiveAttendance } = this.event();
    if (is_active !== true) keep_active.disable();
    if (positiveAttendance === 0) keep_attending.disable();
  }

  setDefaults(payload: SetEventPurposePayload): void {
    this.form.patchValue(payload, { emitEvent: false });
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(new SetEventPurposePayload(this.form.value));
  }

  protected readonly withoutNone = (options: readonly SelectControlOption[]): readonly SelectControlOption[] =>
    options.filter(({ value }) => value !== EventPurpose.none);
}
