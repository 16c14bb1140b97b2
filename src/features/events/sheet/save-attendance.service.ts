import { Injectable, NgModule, inject } from '@angular/core';
import { type Observable, defer, map, of, switchMap, take, tap } from 'rxjs';
import { changeRecord } from '@core/entity/change-record';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { ConfirmService } from '@core/platform/confirm.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withoutPagination } from '@core/query/data-grid-modifiers';
import { EventsApiModule } from '../api/events-api.module';
import { EventsApiService } from '../api/events-api.service';
import { entriesOf } from '../attendance/entries-of';
import { EventsActionsService } from '../events-actions.service';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';

const ALL_ROWS = createDataGridOptions(withoutPagination);

/** Saves the sheet of a training. */
@Injectable()
export class SaveAttendanceService {
  private readonly events = inject(EventsApiService);
  private readonly confirmService = inject(ConfirmService);
  private readonly actions = inject(EventsActionsService);

  /**
   * Speaks when the rows are saved; ends without a word when the trainer turns away.
   *
   * @param untouched the rows as the sheet got them; whoever answers while it is open keeps that answer, unless the trainer
   *   has given another one
   */
  saveAttendance(
    rows: readonly EventAttendance[],
    event: Event,
    untouched: readonly EventAttendance[],
  ): Observable<void> {
    return this.mayClose(event).pipe(
      switchMap(() => this.withNews(rows, event, untouched)),
      switchMap((current) => {
        const closes = !event.enrollment_range?.to;
        return this.events.updateAttendances(event, current.map(withRoles), closes ? { lockAttendance: true } : {});
      }),
      tap((eventAttendance) => this.actions.eventAttendanceSaved.next({ eventId: event.id, eventAttendance })),
      map(() => undefined),
    );
  }

  /** A sheet that is saved before the start takes no more answers. */
  private mayClose({ is_future }: Event): Observable<void> {
    return is_future
      ? this.confirmService.confirm({ message: 'modules.events/attendance.actions.lock_attendance.title' })
      : of(undefined);
  }

  private withNews(
    rows: readonly EventAttendance[],
    event: Event,
    untouched: readonly EventAttendance[],
  ): Observable<EventAttendance[]> {
    return defer(() => {
      this.events.clearCache();
      return this.events.getAttendances(event, { ...QUIET_REQUEST, options: ALL_ROWS }).pipe(take(1));
    }).pipe(
      map((stored) => {
        const [shown, news] = [byMember(untouched), byMember(stored)];
        return rows.flatMap((row) => {
          const [before, latest] = [shown.get(row.member_id), news.get(row.member_id)];
          // Whoever was taken off the sheet meanwhile stays off it.
          if (!latest) return row === before && row.id ? [] : row;
          if (!before) return row;
          const current = latest.is_player || latest.is_organizer ? latest : changeRecord(latest, rolesOf(before));
          return changeRecord(current, entriesOf(row, before));
        });
      }),
    );
  }
}

const byMember = (rows: readonly EventAttendance[]) => new Map(rows.map((row) => [row.member_id, row]));

const rolesOf = ({ is_player, is_organizer, position_id, trainer_role_id }: EventAttendance) => ({
  is_player,
  is_organizer,
  position_id,
  trainer_role_id,
});

/** Who has a position plays; who has a trainer's role belongs to the staff. */
const withRoles = (row: EventAttendance): EventAttendance =>
  changeRecord(row, {
    is_player: row.position_id ? true : row.is_player,
    is_organizer: row.trainer_role_id ? true : row.is_organizer,
  });

@NgModule({ imports: [EventsApiModule], providers: [SaveAttendanceService] })
export class SaveAttendanceModule {}
