import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, map, of, switchMap } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import type { ScheduledAction } from '../records/scheduled-action';

const KEY = 'ScheduledActions::ScheduledActions';

/** Keeps what the next start has to do, in the order in which it was asked for. */
@Injectable({ providedIn: 'root' })
export class ScheduledActionsService {
  private readonly preferences = inject(KeyValueStorageService);

  scheduleAction(action: ScheduledAction): Observable<void> {
    return this.read().pipe(
      switchMap((actions) => this.preferences.set$(KEY, JSON.stringify([...(actions ?? []), action]))),
    );
  }

  /** Gives the list and forgets it; null when there is none. */
  consumeScheduledActions(): Observable<ScheduledAction[] | null> {
    return this.read().pipe(
      switchMap((actions) =>
        this.preferences.remove$(KEY).pipe(
          catchError(() => of(undefined)),
          map(() => actions),
        ),
      ),
    );
  }

  private read(): Observable<ScheduledAction[] | null> {
    return this.preferences.get$(KEY).pipe(
      map((text) => {
        const actions: unknown = text && JSON.parse(text);
        return Array.isArray(actions) ? (actions as ScheduledAction[]) : null;
      }),
      catchError(() => of(null)),
    );
  }
}
