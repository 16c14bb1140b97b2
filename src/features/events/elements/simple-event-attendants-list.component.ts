import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DrawersService } from '@kit/drawers/drawers.service';
import { LinkComponent } from '@kit/link/link.component';
import { AttendanceTypeIconComponent } from '../answer/attendance-type-icon.component';
import { knownAttendanceTypes } from '../answer/known-attendance-types';
import { EventsApiModule } from '../api/events-api.module';
import type { Event } from '../records/event';

/** The first of those who come, where the event's type lets calendars name them. */
@Component({
  selector: 'qor-simple-event-attendants-list',
  imports: [AttendanceTypeIconComponent, EventsApiModule, LinkComponent, TranslocoPipe],
  template: `
    @if (attendants().length) {
      @if (isTitleVisible()) {
        <strong>{{ 'modules.events/labels.regular_members.val' | transloco }}</strong>
      }
      <ul>
        @for (attendant of attendants(); track attendant.event_attendance_id) {
          <li>
            <qor-attendance-type-icon [attendanceType]="attendant.type" />
            <qor-link [useClubColors]="true" (click)="openMember(attendant.member_id)">{{
              attendant.member_full_name
            }}</qor-link>
          </li>
        }
      </ul>
      @if (event()?.calendar_attendants?.additional_count; as count) {
        <small>{{ 'shared/labels.and_others_count_variable.abbr' | transloco: { count } }}</small>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    strong {
      font-weight: 600;
    }

    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
      min-height: var(--qor-touch-target);
    }

    small {
      color: var(--theme-color-medium-text);
    }
  `,
})
export class SimpleEventAttendantsListComponent {
  private readonly drawers = inject(DrawersService);

  readonly event = input<Event | null>();
  readonly isTitleVisible = input(true);

  private readonly types = knownAttendanceTypes(this.event);

  protected readonly attendants = computed(() => {
    const types = this.types();
    const attendants = types.length ? (this.event()?.calendar_attendants?.attendants ?? []) : [];
    return attendants.map((attendant) => {
      const { event_attendance_id, member_id, member_full_name, attendance_type_id } = attendant;
      const type = types.find(({ id }) => id === attendance_type_id);
      return { event_attendance_id, member_id, member_full_name, type };
    });
  });

  protected openMember(itemId: number | null | undefined): void {
    this.drawers.openDrawer(REFERENCE_TYPE.member, { itemId });
  }
}
