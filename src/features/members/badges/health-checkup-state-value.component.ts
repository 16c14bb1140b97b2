import { Component, input } from '@angular/core';
import { ColoredTextComponent } from '@kit/colored-text/colored-text.component';
import type { HealthCheckupData } from '../records/health-checkup-data';
import { HealthCheckupStatusPipe } from './health-checkup-status.pipe';

/** The state of a medical check-up in a table. */
@Component({
  selector: 'qor-health-checkup-state-value',
  imports: [ColoredTextComponent, HealthCheckupStatusPipe],
  template: `
    @if (value(); as value) {
      <qor-colored-text [coloredText]="value | healthCheckupStatus: true" />
    }
  `,
})
export class HealthCheckupStateValueComponent {
  readonly value = input<HealthCheckupData | null>();
}
