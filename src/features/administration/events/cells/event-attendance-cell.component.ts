import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { Event } from '@features/events/records/event';
import { EventAttendantsCountPipe } from '@features/events/status/event-attendants-count.pipe';
import { LinkComponent } from '@kit/link/link.component';
import { PermissionedLinkDirective } from '@kit/permissioned/permissioned-link.directive';
import { PermissionedDirective } from '@session/permissions/permissioned.directive';
import type { ObjectPermissions } from '@session/records/object-permissions';
import { ATTENDANTS_QUERY, eventPageLink } from './event-page-link';

type EventFields =
  | 'id'
  | 'attendance_state'
  | 'is_past'
  | 'isWithoutPurpose'
  | 'isApplication'
  | 'isNomination'
  | 'isOrganizing'
  | 'summary'
  | 'capacity_main'
  | 'capacity_alt';

export interface EventAttendance extends Pick<Event, EventFields> {
  name?: string | null;
  _permissions?: ObjectPermissions | null;
  REFERENCE_TYPE?: number;
}

/** How many come, which leads to who they are, and how many may come. */
@Component({
  selector: 'qor-management-all-events-attendance-cell',
  imports: [
    EventAttendantsCountPipe,
    LinkComponent,
    PermissionedDirective,
    PermissionedLinkDirective,
    RouterLink,
    TranslocoPipe,
  ],
  template: `
    @if (value() | eventAttendantsCount; as count) {
      @if (link(); as link) {
        <qor-link
          *qorPermissioned="right()"
          qorPermissionedLink
          [attr.aria-label]="value().name ? value().name + ': ' + count : null"
          [queryParams]="attendantsQuery"
          [routerLink]="link"
          [useClubColors]="true"
          >{{ count }}</qor-link
        >
      } @else {
        {{ count }}
      }
      @if (value().capacity_main) {
        <small
          >{{ 'modules.events/labels.capacity.val' | transloco }} {{ value().capacity_main
          }}{{ value().capacity_alt ? ' + ' + value().capacity_alt : '' }}</small
        >
      }
    } @else {
      <small>{{ 'modules.events/labels.zero_presence_yet.val' | transloco }}</small>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      flex-wrap: wrap;
      align-items: baseline;
      column-gap: var(--qor-space-2);
    }

    small {
      color: var(--theme-color-medium-text);
      font-size: inherit;
    }
  `,
})
export class EventAttendanceCellComponent {
  private readonly linkOf = eventPageLink();

  readonly value = input.required<EventAttendance>();

  protected readonly attendantsQuery = ATTENDANTS_QUERY;
  protected readonly link = computed(() => this.linkOf(this.value().id));
  protected readonly right = computed(() => ({
    object: this.value(),
    permission: 'read',
    relatedObjectType: REFERENCE_TYPE.attendance,
  }));
}
