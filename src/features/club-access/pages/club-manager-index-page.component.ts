import { Component, computed, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslocoPipe } from '@jsverse/transloco';
import { sortBy } from '@core/lib/sort-by';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ClubActionsService } from '@features/clubs/club-actions.service';
import { ButtonComponent } from '@kit/button/button.component';
import { IconComponent } from '@kit/icon/icon.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { FailureComponent } from '@kit/refresher/failure.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import type { LegacyStoredClub } from '@session/records/legacy-stored-club';
import { MissingUserInClubService } from '@session/selection/missing-user-in-club.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { UsersInClubItemComponent } from '../my-clubs/users-in-club-item.component';
import { ClubManagerModalFormsService } from '../pairing/club-manager-modal-forms.service';
import { KnownClubFormsService } from '../pairing/known-club-forms.service';

/** "My clubs": all clubs and logins of this phone, and the way to more. */
@Component({
  selector: 'qor-club-manager-index-page',
  imports: [
    ButtonComponent,
    FailureComponent,
    IconComponent,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonTitle,
    IonToolbar,
    ListHeadingComponent,
    TranslocoPipe,
    UsersInClubItemComponent,
  ],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-title>
          <h1>{{ 'modules.club_manager.pages/club_manager_index.val' | transloco }}</h1>
        </ion-title>
        <ion-buttons slot="end">
          <ion-button
            [attr.aria-label]="'modules.club_manager/actions.add_new_club.val' | transloco"
            (click)="addClub()"
          >
            <qor-icon icon="add" width="16px" />
          </ion-button>
        </ion-buttons>
      </ion-toolbar>
    </ion-header>
    <ion-content color="light">
      @if (clubs.hasFailed()) {
        <div class="clubs"><qor-failure (again)="clubs.reload()" /></div>
      } @else if (clubs.value()) {
        <div class="clubs">
          @for (club of clubsWithLogins(); track club.club.uuid) {
            <qor-users-in-club-item [storedClub]="club" />
          }
          @if (clubsWithoutLogins().length) {
            <qor-list-heading>{{
              'modules.club_manager/labels.clubs_without_active_login.val' | transloco
            }}</qor-list-heading>
          }
          @for (club of clubsWithoutLogins(); track club.club.uuid) {
            <qor-users-in-club-item [storedClub]="club" />
          }
          <qor-button color="systemContrast" (click)="addClub()">{{
            'modules.club_manager/actions.add_new_club.val' | transloco
          }}</qor-button>
        </div>
      }
    </ion-content>
  `,
  styles: `
    .clubs {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-3);
      max-width: 40rem;
      margin-inline: auto;
      padding: var(--qor-space-4) var(--qor-space-4) calc(var(--qor-space-6) + var(--ion-safe-area-bottom, 0px));
    }

    qor-list-heading {
      padding: var(--qor-space-4) var(--qor-space-4) 0;
    }

    qor-button {
      margin-top: var(--qor-space-3);
    }
  `,
})
export class ClubManagerIndexPageComponent {
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly modalForms = inject(ClubManagerModalFormsService);
  private readonly usersInClubs = inject(UsersInClubsService);

  protected readonly clubs = keepLoaded({
    load: () => this.usersInClubs.loadStoredClubs$(),
    announced$: inject(ClubActionsService).allClubActions$,
  });
  protected readonly clubsWithLogins = computed(() => sorted(this.clubs.value(), true));
  protected readonly clubsWithoutLogins = computed(() => sorted(this.clubs.value(), false));

  constructor() {
    const knownClubs = inject(KnownClubFormsService);
    inject(MissingUserInClubService)
      .observeMissingUserInClub((club) => knownClubs.openLoginToNotAddedClub(club, this.outlet?.nativeEl))
      .pipe(takeUntilDestroyed())
      .subscribe();
  }

  protected addClub(): void {
    this.modalForms.openAddNewClubMenu(this.outlet?.nativeEl).subscribe();
  }
}

/** The club with the most logins first. */
function sorted(clubs: readonly LegacyStoredClub[] | undefined, haveLogins: boolean): LegacyStoredClub[] {
  const chosen = (clubs ?? []).filter(({ storedUsers }) => !!storedUsers.length === haveLogins);
  return sortBy(chosen).by([{ desc: ({ storedUsers }) => storedUsers.length }, { asc: ({ club }) => club.name }]);
}
