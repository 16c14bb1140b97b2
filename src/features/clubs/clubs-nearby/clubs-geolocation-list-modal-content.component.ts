import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, catchError, map, of, startWith, switchMap } from 'rxjs';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import type { Club } from '@core/records/club';
import { ButtonComponent } from '@kit/button/button.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { PublicClubsApiService } from '../api/public-clubs-api.service';
import { ClubRowComponent } from '../club-row/club-row.component';
import { GeolocationPermissionState } from './geolocation-permission-state';
import { GeolocationService } from './geolocation.service';
import { LOCATION_HINTS, type LocationAction } from './location-hints';

type Content = { hint: keyof typeof LOCATION_HINTS } | { clubs: readonly Club[] | null };

/** The clubs around the phone, or what keeps the app from finding them. */
@Component({
  selector: 'qor-clubs-geolocation-list-modal-content',
  imports: [
    ButtonComponent,
    ClubRowComponent,
    ItemListComponent,
    ResultPageComponent,
    SkeletonComponent,
    TranslocoPipe,
  ],
  providers: [GeolocationService],
  template: `
    @if (hint(); as hint) {
      <qor-result-page
        illustration="settings-tile-place-categories-dualtone"
        [title]="hint.title | transloco"
        [subTitle]="hint.subTitle | transloco"
        [button]="hint.button"
        [links]="hint.links"
      />
    } @else if (clubs(); as clubs) {
      @if (clubs.length) {
        <div class="list">
          <qor-item-list>
            @for (club of clubs; track club.id) {
              <qor-club-row [club]="club" (click)="addNewClubByIdentifiersFormOpenerFn()(club.id, club.uuid)" />
            }
          </qor-item-list>
          <qor-button color="systemContrast" (click)="run('close')">{{
            'modules.club_manager/actions.try_different_method.val' | transloco
          }}</qor-button>
        </div>
      } @else {
        <qor-result-page
          illustration="app-lost"
          [title]="'modules.club_manager/find_by_location.hints.no_clubs_found.title' | transloco"
          [subTitle]="'modules.club_manager/find_by_location.hints.no_clubs_found.desc' | transloco"
          [button]="otherWay"
        />
      }
    } @else if (content()) {
      <qor-skeleton variant="avatar" />
      <qor-skeleton variant="avatar" />
    }
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }

    .list {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
      padding: var(--qor-space-4) var(--qor-space-4) calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }
  `,
})
export class ClubsGeolocationListModalContentComponent {
  private readonly geolocation = inject(GeolocationService);
  private readonly clubsApi = inject(PublicClubsApiService);
  private readonly translations = inject(TranslocoService);
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });

  private readonly actions: Readonly<Record<LocationAction, () => void>> = {
    request: () => this.geolocation.requestGeolocationPermissions(),
    check: () => this.geolocation.checkGeolocationPermissions(),
    close: () => this.dialog?.close(),
  };

  /** What a tapped club opens. */
  readonly addNewClubByIdentifiersFormOpenerFn = input.required<(clubId: number, clubUUID: string) => void>();

  protected readonly content = toSignal(
    this.geolocation.permissionStatus$.pipe(
      switchMap((state): Observable<Content> =>
        state === GeolocationPermissionState.granted ? this.findClubs() : of({ hint: state }),
      ),
    ),
  );
  protected readonly clubs = computed(() => {
    const content = this.content();
    return content && 'clubs' in content ? content.clubs : null;
  });
  protected readonly otherWay = this.button('modules.club_manager/actions.try_different_method.val', 'close');
  protected readonly hint = computed(() => {
    const content = this.content();
    if (!content || !('hint' in content)) return null;
    const { button, hasWayOut, ...texts } = LOCATION_HINTS[content.hint];
    return { ...texts, button: this.button(button.title, button.action), links: hasWayOut ? [this.otherWay] : [] };
  });

  protected run(action: LocationAction): void {
    this.actions[action]();
  }

  /** Without an answer it is as if there were no position: another way leads to the club. */
  private findClubs(): Observable<Content> {
    return this.geolocation.getCurrentCoordinates().pipe(
      switchMap((position) => this.clubsApi.getClosestClubs(position)),
      map((clubs): Content => ({ clubs })),
      catchError(() => of<Content>({ hint: GeolocationPermissionState.failed })),
      startWith<Content>({ clubs: null }),
    );
  }

  private button(title: string, action: LocationAction): ResultPageButton {
    return { title$: this.translations.selectTranslate<string>(title), action: () => this.run(action) };
  }
}
