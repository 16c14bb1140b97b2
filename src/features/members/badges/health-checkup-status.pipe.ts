import { Pipe, type PipeTransform, inject } from '@angular/core';
import type { ColoredText } from '@core/values/colored-text';
import type { HealthCheckupData } from '../records/health-checkup-data';
import { HealthCheckupStatusService } from './health-checkup-status.service';

@Pipe({ name: 'healthCheckupStatus' })
export class HealthCheckupStatusPipe implements PipeTransform {
  private readonly statuses = inject(HealthCheckupStatusService);

  transform(data: HealthCheckupData, useSystemDate = false): ColoredText {
    return this.statuses.getStatus(data, useSystemDate);
  }
}
