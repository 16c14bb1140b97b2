import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';

/** Whether the club watches over the members' medical check-ups. */
@Component({
  selector: 'qor-health-checkup-chooser',
  imports: [FormsUiModule, HintComponent, ToggleSwitchControlShellComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="description()" />
      <qor-toggle-switch-control
        formControlName="watch_health_checkup"
        inputSize="small"
        [label]="'modules.members.bulk/watch_medical_checkup.labels.positive.val' | transloco"
        [labelOnTop]="true"
        [negativeValueLabel]="'modules.members.bulk/watch_medical_checkup.labels.negative.val' | transloco"
      />
      <qor-form-errors />
    </form>
  `,
})
export class HealthCheckupChooserComponent extends BaseFormComponent<boolean> {
  readonly description = input<string>();

  readonly form = this.formBuilder.group({ watch_health_checkup: this.formBuilder.nonNullable.control(true) });

  submitForm(): void {
    this.emitValue(this.form.getRawValue().watch_health_checkup);
  }
}
