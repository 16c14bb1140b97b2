import { Injectable, inject } from '@angular/core';
import { addDays } from 'date-fns/addDays';
import { type Observable, map } from 'rxjs';
import { AuthService } from '@session/auth.service';
import type { CurrentSession } from '@session/records/current-session';
import type { Event } from '../records/event';

/** Until when the club lets its trainers change who came to an event. */
@Injectable()
export class EventAttendanceLimitService {
  private readonly auth = inject(AuthService);

  isEventAfterAttendanceLimit$(event: Event): Observable<boolean> {
    return this.auth.currentSession$.pipe(map((session) => isAfter(lastSaveDate(event, session))));
  }

  isEventAfterAttendanceLimit(event: Event): boolean {
    return isAfter(this.getEventLastPossibleAttendanceSaveDate(event));
  }

  /** Null in clubs without a limit. */
  getEventLastPossibleAttendanceSaveDate(event: Event): Date | null {
    return lastSaveDate(event, this.auth.currentSession$.value);
  }
}

function lastSaveDate({ range }: Event, session: CurrentSession | null): Date | null {
  const days = session?.club?.configuration?.attendance_limit_days;
  return typeof days === 'number' && range?.to ? addDays(range.to, days) : null;
}

const isAfter = (date: Date | null): boolean => !!date && date <= new Date();
