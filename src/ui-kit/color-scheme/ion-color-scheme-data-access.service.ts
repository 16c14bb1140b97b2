import { ErrorHandler, Injectable, type OnDestroy, inject } from '@angular/core';
import { type Observable, Subject, catchError, map, of, switchMap, take, tap } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { ColorSchemePreferenceType, isColorSchemePreferenceType } from './color-scheme-preference';

const STORAGE_KEY = 'IonColorSchemeDataAccessService::UserPreferredColorSchemeType';

/** The user's choice between light and dark pages, kept on the phone. */
@Injectable({ providedIn: 'root' })
export class IonColorSchemeDataAccessService implements OnDestroy {
  private readonly storage = inject(KeyValueStorageService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly changes$ = new Subject<ColorSchemePreferenceType>();

  readonly selectedPreferredColorSchemeTypeChanges$ = this.changes$.asObservable();

  getUserPreferredColorSchemeType(): Observable<ColorSchemePreferenceType> {
    return this.storage.get$(STORAGE_KEY).pipe(
      take(1),
      map((stored) => (isColorSchemePreferenceType(stored) ? stored : ColorSchemePreferenceType.usePreferred)),
      catchError((originalError: unknown) => {
        this.errorHandler.handleError(
          new DebugError('Loading user preferred color scheme type failed', { originalError }),
        );
        return of(ColorSchemePreferenceType.usePreferred);
      }),
    );
  }

  storeUserPreferredColorSchemeType(type: ColorSchemePreferenceType): Observable<ColorSchemePreferenceType> {
    return this.storage.set$(STORAGE_KEY, type).pipe(
      take(1),
      switchMap(() => this.getUserPreferredColorSchemeType()),
      tap((stored) => this.changes$.next(stored)),
    );
  }

  ngOnDestroy(): void {
    this.changes$.complete();
  }
}
