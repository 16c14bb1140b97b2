import { Component, Input } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { CountryIdControlComponent } from '@forms/controls/country/country-id-control.component';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { DateRangeControlComponent } from '@forms/controls/date-range/date-range-control.component';
import { RangeType } from '@forms/controls/date-range/range-type';
import { DateTimeControlShellComponent } from '@forms/controls/date-time/date-time-control-shell.component';
import { asInitialValueIdentifier } from '@forms/controls/fulltext-select/initial-value-identifier';
import { PhoneNumberControlShellComponent } from '@forms/controls/phone/phone-number-control-shell.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { YearControlShellComponent } from '@forms/controls/year/year-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { SubmitButtonComponent } from '@forms/submit-button/submit-button.component';
import { ExampleEvent } from './example-event';

/** Everything that is chosen rather than typed, in one form. */
@Component({
  selector: 'qor-gallery-event-form',
  imports: [
    CountryIdControlComponent,
    DateControlShellComponent,
    DateRangeControlComponent,
    DateTimeControlShellComponent,
    PhoneNumberControlShellComponent,
    ReactiveFormsModule,
    SelectControlShellComponent,
    SubmitButtonComponent,
    YearControlShellComponent,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-date-control label="Day" formControlName="day" />
      <qor-date-time-control label="Kick-off" formControlName="kick_off" />
      <qor-date-range-control label="Camp" [rangeType]="RangeType.FromAndToOption" formControlName="camp" />
      <qor-date-range-control
        label="Shift"
        [hasTime]="true"
        [rangeType]="RangeType.FromAndToOption"
        formControlName="shift"
      />
      <qor-year-control label="Founded" formControlName="founded" />
      <qor-phone-number-control label="Phone" autoComplete="tel" [defaultDialCode]="420" formControlName="phone" />
      <qor-country-id-control label="Country" formControlName="country_id" />
      <qor-country-id-control label="Visitors" mode="multiple" [allowClear]="true" formControlName="visitor_ids" />
      <qor-select-control label="Position" [allowClear]="true" [options]="positions" formControlName="position" />
      <qor-submit-button label="Save" />
    </form>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--qor-space-4);
    }
  `,
})
export class EventFormComponent extends BaseFormComponent<ExampleEvent> {
  protected readonly RangeType = RangeType;
  protected readonly positions = [
    { value: 'keeper', label: 'Goalkeeper' },
    { value: 'defender', label: 'Defender' },
    { value: 'forward', label: 'Forward' },
  ];

  /** Forms that the gateway describes take a value over only when its field is left. */
  readonly form = this.formBuilder.group(
    {
      day: [null as unknown, Validators.required],
      kick_off: [null as unknown],
      camp: [null as unknown],
      shift: [null as unknown],
      founded: [null as unknown],
      phone: [null as unknown],
      country_id: [null as unknown],
      visitor_ids: [null as unknown],
      position: [null as unknown],
    },
    { updateOn: location.search.includes('update=blur') ? 'blur' : 'change' },
  );

  @Input({ required: true }) set event(event: ExampleEvent) {
    // As a form does that knows only the identifier of a chosen record.
    this.form.patchValue({ ...event, country_id: asInitialValueIdentifier(event.country_id) });
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(new ExampleEvent({ id: 1, ...this.form.getRawValue() }));
  }
}
