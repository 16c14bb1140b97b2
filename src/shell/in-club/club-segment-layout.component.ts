import { Component, ErrorHandler, inject } from '@angular/core';
import { type ViewWillEnter, type ViewWillLeave } from '@ionic/angular/common';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { Subject, distinctUntilChanged, filter, map, of, switchMap } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { Club } from '@core/records/club';
import { PushNotificationsRegistererService } from '@features/inbox/push/push-notifications-registerer.service';
import { completeColorScheme } from '@kit/color-scheme/complete-color-scheme';
import { DEFAULT_COLOR_SCHEME } from '@kit/color-scheme/default-color-scheme.token';
import { findMissingColorSchemeParts } from '@kit/color-scheme/find-missing-color-scheme-parts';
import { IonColorSchemeService } from '@kit/color-scheme/ion-color-scheme.service';
import { ColorScheme } from '@kit/records/color-scheme';
import { ClubManagerService } from '@session/selection/club-manager.service';

/** Everything in a club wears the club's colours; outside of it the app's own return. */
@Component({
  selector: 'qor-club-segment-layout',
  imports: [IonRouterOutlet],
  template: '<ion-router-outlet />',
})
export class ClubSegmentLayoutComponent implements ViewWillEnter, ViewWillLeave {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly defaultScheme = inject(DEFAULT_COLOR_SCHEME);
  private readonly colorScheme = inject(IonColorSchemeService);
  private readonly isShown$ = new Subject<boolean>();

  private readonly selectedClub$ = inject(ClubManagerService).selectedUserInClub$.pipe(
    filter((login) => !!login),
    map(({ club }) => club),
    distinctUntilChanged((previous, next) => previous.uuid === next.uuid),
  );

  constructor() {
    inject(PushNotificationsRegistererService).observeBearerChangesToRegisterPushNotifications();
    this.isShown$
      .pipe(
        switchMap((isShown) => (isShown ? this.selectedClub$ : of(null))),
        switchMap((club) => this.colorScheme.changeColorScheme(this.schemeOf(club))),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  ionViewWillEnter(): void {
    this.isShown$.next(true);
  }

  ionViewWillLeave(): void {
    this.isShown$.next(false);
  }

  private schemeOf(club: Club | null): ColorScheme {
    const scheme = club ? (club.ui_settings?.color_scheme ?? new ColorScheme({})) : this.defaultScheme;
    const missingColorSchemeParts = findMissingColorSchemeParts(scheme);
    if (!missingColorSchemeParts.length) return scheme;

    this.errorHandler.handleError(
      new DebugError('Incomplete Color Scheme!', {
        missingColorSchemeParts,
        club: club ? { uuid: club.uuid, name: club.name, domain_name: club.domain_name } : 'DEFAULT COLOR SCHEME',
      }),
    );
    return completeColorScheme(scheme, this.defaultScheme);
  }
}
