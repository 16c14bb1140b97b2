import { Component } from '@angular/core';
import { of } from 'rxjs';
import { changeRecord } from '@core/entity/change-record';
import { SecretariatContactService } from '@core/platform/secretariat-contact.service';
import { EventAttendanceChooserComponent } from '@features/events/answer/event-attendance-chooser.component';
import { AttendanceTypesApiService } from '@features/events/api/attendance-types-api.service';
import { EventAttendanceItemComponent } from '@features/events/attendants/event-attendance-item.component';
import type { Event } from '@features/events/records/event';
import type { EventAttendance } from '@features/events/records/event-attendance';
import { EventItemComponent } from '@features/events/row/event-item.component';
import { ATTENDANCE_TYPES } from '@features/events/testing/attendance-types-of-the-cases';
import { EVENT_CASES } from '@features/events/testing/event-cases';
import { Member } from '@features/members/records/member';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const EMILY = new Member({ id: 71, first_name: 'Emily', last_name: 'Novak' });

@Component({
  selector: 'qor-gallery-event-answers',
  imports: [EventAttendanceChooserComponent, EventAttendanceItemComponent, EventItemComponent, GalleryExampleComponent],
  template: `
    @for (example of cases; track example[0]) {
      <qor-gallery-example [heading]="example[0]">
        <qor-event-item [event]="example[1]" />
        <div class="of-page"><qor-event-attendance-chooser [event]="example[1]" /></div>
        <qor-event-attendance-chooser attendanceChooserType="simple" [event]="example[1]" />
        @if (forTrainers(example[1]); as attendance) {
          <qor-event-attendance-item [eventAttendance]="attendance" [useMargin]="true" />
        }
      </qor-gallery-example>
    }
  `,
  styles: `
    .of-page,
    qor-event-attendance-chooser[attendancechoosertype] {
      margin-block-start: var(--qor-space-2);
    }

    .of-page {
      padding: var(--qor-space-4);
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
    }
  `,
  providers: [
    { provide: AttendanceTypesApiService, useValue: { getAll: () => of(ATTENDANCE_TYPES) } },
    { provide: SecretariatContactService, useValue: { openModal: () => undefined } },
  ],
})
export class EventAnswersPage {
  protected readonly cases = EVENT_CASES;
  protected readonly forTrainers = (event: Event): EventAttendance | null =>
    event.my_attendance ? changeRecord(event.my_attendance, { event, member: EMILY }) : null;
}
