import { Pipe, type PipeTransform, inject } from '@angular/core';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import type { EventAttendance } from '../records/event-attendance';

/** When somebody has answered, and who did it for them. */
@Pipe({ name: 'attendanceConfirmationLabel' })
export class AttendanceConfirmationLabelPipe implements PipeTransform {
  private readonly dates = inject(FancyDateService);

  transform(attendance: EventAttendance | null | undefined): string | undefined {
    if (!attendance?.confirmed_at) return undefined;
    const date = this.dates.formatDate(attendance.confirmed_at, FancyDateFormat.shortWiseDateTime);
    const name = attendance.confirmed_by_representative?.full_name;
    return name ? `${date} (${name})` : date;
  }
}
