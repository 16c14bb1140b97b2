import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { EnumeratorControlComponent } from '@features/enumerators/elements/enumerator-control.component';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { Event } from '../../records/event';
import type { EventPurpose } from '../../records/event-purpose';

/** Chooses the kind of a copy. Everything else about it is decided on its own page. */
@Component({
  selector: 'qor-duplicate-event-form',
  imports: [EnumeratorControlComponent, FormsUiModule, HintComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.events/actions.duplicate.desc' | transloco" />
      <qor-enumerator-control
        formControlName="purpose"
        [enumerator]="enumerator"
        [label]="'modules.events/labels.new_event_purpose.val' | transloco"
        [labelOnTop]="true"
      />
      <button type="submit" hidden></button>
    </form>
  `,
})
export class DuplicateEventFormComponent extends BaseFormComponent<Event> {
  readonly form = this.formBuilder.group({ purpose: this.formBuilder.control<EventPurpose | null>(null) });

  protected readonly enumerator = EnumeratorName.event_purpose;

  setDefaults({ purpose }: Pick<Event, 'purpose'>): void {
    this.form.setValue({ purpose: purpose ?? null }, { emitEvent: false });
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(new Event(this.form.value));
  }
}
