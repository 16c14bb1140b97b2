import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { IconComponent } from '@kit/icon/icon.component';
import type { EventAttendance } from '../records/event-attendance';
import { AttendanceConfirmationLabelPipe } from './attendance-confirmation-label.pipe';

/** The line under a name that tells what the member has answered, when, and in which words. */
@Component({
  selector: 'qor-attendance-confirm-info',
  imports: [AttendanceConfirmationLabelPipe, DotDividedTextComponent, IconComponent, TranslocoPipe],
  template: `
    @if (eventAttendance(); as attendance) {
      @if (attendance.confirmed_at) {
        <qor-icon icon="app-event-reply" width="10px" />
        <qor-dot-divided-text
          [parts]="[
            attendance | attendanceConfirmationLabel,
            attendance.attendance_note || null,
            attendance.isAttendingAlternate ? ('modules.events/labels.alternate.val' | transloco) : null,
          ]"
        />
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--qor-space-1);
    }

    :host:empty {
      display: none;
    }

    qor-icon {
      flex: none;
      margin: calc((1lh - 10px) / 2) 0 0;
      color: var(--theme-color-medium-text);
    }

    qor-dot-divided-text {
      min-width: 0;
    }
  `,
})
export class AttendanceConfirmInfoComponent {
  readonly eventAttendance = input<EventAttendance | null>();
}
