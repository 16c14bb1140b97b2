import { Component, inject, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { addDays } from 'date-fns/addDays';
import { addHours } from 'date-fns/addHours';
import { setMinutes } from 'date-fns/setMinutes';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DateTimeControlShellComponent } from '@forms/controls/date-time/date-time-control-shell.component';
import { NumberControlShellComponent } from '@forms/controls/number/number-control-shell.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { HintComponent } from '@kit/hint/hint.component';

export enum PersonalDataCheckDateType {
  inDays,
  exactDate,
  now,
}

const OPTIONS = [
  { value: PersonalDataCheckDateType.inDays, label: 'modules.members/enforce_personal_data_check.labels.in_days.val' },
  {
    value: PersonalDataCheckDateType.exactDate,
    label: 'modules.members/enforce_personal_data_check.labels.exact_date.val',
  },
  { value: PersonalDataCheckDateType.now, label: 'modules.members/enforce_personal_data_check.labels.now.val' },
];
const USUAL_DAYS = 3;
const MOST_DAYS = 14;

/** By when members are to check their data. From then on they can do nothing else in the app. */
@Component({
  selector: 'qor-personal-data-check-form',
  imports: [
    AlertComponent,
    DateTimeControlShellComponent,
    FormsUiModule,
    HintComponent,
    NumberControlShellComponent,
    SelectControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.members/actions.enforce_personal_data_check.desc' | transloco" />
      <qor-select-control
        [formControl]="typeControl"
        [label]="'modules.members/actions.enforce_personal_data_check.val' | transloco"
        [labelOnTop]="true"
        [options]="options"
      />
      @switch (type()) {
        @case (Type.inDays) {
          <qor-number-control
            formControlName="data_check_at"
            [addOnAfter]="'shared/labels.days_fixed.val' | transloco"
            [max]="mostDays"
            [min]="1"
            [placeholder]="'shared/labels.days_fixed.val' | transloco"
          />
        }
        @case (Type.exactDate) {
          <qor-date-time-control formControlName="data_check_at" />
        }
        @case (Type.now) {
          <qor-alert
            qorAtom="warning"
            [content]="'modules.members/enforce_personal_data_check.labels.now.desc' | transloco"
          />
        }
      }
    </form>
  `,
})
export class PersonalDataCheckFormComponent extends BaseFormComponent<{ personalDataCheckDate: Date }> {
  private readonly translations = inject(TranslocoService);

  readonly form = this.formBuilder.group({
    data_check_at: this.formBuilder.control<Date | number | null>(USUAL_DAYS, [
      Validators.required,
      Validators.min(1),
      Validators.max(MOST_DAYS),
    ]),
  });

  protected readonly Type = PersonalDataCheckDateType;
  protected readonly mostDays = MOST_DAYS;
  protected readonly options = OPTIONS.map(({ value, label }) => ({
    value,
    label: this.translations.translate<string>(label),
  }));
  protected readonly typeControl = new FormControl(PersonalDataCheckDateType.inDays, { nonNullable: true });
  protected readonly type = signal(PersonalDataCheckDateType.inDays);

  constructor() {
    super();
    this.typeControl.valueChanges.pipe(takeUntilDestroyed()).subscribe((type) => this.changeOption(type));
  }

  submitForm(): void {
    const now = new Date();
    if (this.type() === PersonalDataCheckDateType.now) return this.emitValue({ personalDataCheckDate: now });
    this.validateForm();
    const { data_check_at } = this.form.value;
    if (!this.form.valid || !data_check_at) return;
    this.emitValue({
      personalDataCheckDate: typeof data_check_at === 'number' ? addDays(now, data_check_at) : data_check_at,
    });
  }

  /** A number of days must not reach the field for a date, nor the other way round. */
  private changeOption(type: PersonalDataCheckDateType): void {
    const control = this.form.controls.data_check_at;
    control.setValue(null);
    this.type.set(type);
    if (type === PersonalDataCheckDateType.inDays) control.setValue(USUAL_DAYS);
    if (type === PersonalDataCheckDateType.exactDate) {
      control.setValue(addHours(setMinutes(addDays(new Date(), USUAL_DAYS), 0), 1));
    }
  }
}
