import { Injectable, inject } from '@angular/core';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import type { Event } from '../records/event';
import { EventAttendanceLimitService } from './event-attendance-limit.service';

@Injectable()
export class EventRightsService {
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly limit = inject(EventAttendanceLimitService);

  /** Whether the acting member may keep the sheet of a training now. A forgotten sheet may be filled in at any time. */
  canActiveMemberUpdateAttendance(event: Event | null | undefined): boolean {
    return (
      !!event?.isTraining &&
      !event.is_archived &&
      !(event.attendance_saved_at && this.limit.isEventAfterAttendanceLimit(event)) &&
      this.permissions.canActiveMember({
        object: event,
        permission: 'manage',
        relatedObjectType: REFERENCE_TYPE.attendance,
      })
    );
  }
}
