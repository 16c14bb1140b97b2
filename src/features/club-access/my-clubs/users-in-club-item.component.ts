import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { Component, ElementRef, Renderer2, computed, effect, inject, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Observable, Subject, exhaustMap, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { GetLogoImageUrlPipe } from '@features/clubs/logo/get-logo-image-url.pipe';
import { applyClubTheme } from '@kit/color-scheme/apply-club-theme';
import { IconComponent } from '@kit/icon/icon.component';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { isIdentifiersApiEnvironment } from '@session/records/club-reference';
import type { LegacyStoredClub } from '@session/records/legacy-stored-club';
import { UserInClubSelectorService } from '@session/selection/user-in-club-selector.service';
import { ClubManagerOperationsService } from './club-manager-operations.service';

/** One paired club with its logins, in the club's own colours. A tap opens the club. */
@Component({
  selector: 'qor-users-in-club-item',
  imports: [
    AsyncPipe,
    GetLogoImageUrlPipe,
    IconComponent,
    IonItem,
    IonItemOption,
    IonItemOptions,
    IonItemSliding,
    ItemDetailIconComponent,
    ItemTextComponent,
    NgTemplateOutlet,
    ThumbnailComponent,
    TranslocoPipe,
  ],
  template: `
    @if (storedClub(); as stored) {
      @let logins = stored.storedUsers;
      <div class="head">
        @if (logins.length < 2) {
          <button class="club" type="button" (click)="handleClubClick()">
            <ng-container [ngTemplateOutlet]="club" />
          </button>
        } @else {
          <div class="club"><ng-container [ngTemplateOutlet]="club" /></div>
        }
        <button
          class="settings"
          type="button"
          [attr.aria-label]="'modules.club_manager/actions.club_settings.val' | transloco: { club: stored.club.name }"
          (click)="settingsClick$.next()"
        >
          <qor-icon icon="navigation-menu-vertical" width="16px" />
        </button>
      </div>

      @if (logins.length > 1) {
        @for (user of logins; track user.id) {
          <ion-item-sliding>
            <ion-item lines="none" [button]="true" [detail]="false" (click)="selectUser(user.id)">
              <qor-item-text class="email"
                ><ng-container [ngTemplateOutlet]="email" [ngTemplateOutletContext]="{ $implicit: user.email }"
              /></qor-item-text>
              <qor-item-detail-icon slot="end" />
            </ion-item>
            <ion-item-options side="end">
              <ion-item-option color="danger" (click)="operations.removeUserInClub(user, stored)">{{
                'shared/actions.remove.val' | transloco
              }}</ion-item-option>
            </ion-item-options>
          </ion-item-sliding>
        }
      }

      <!-- A long address breaks before its domain. -->
      <ng-template #email let-address>
        @for (part of partsOf(address); track $index) {
          <span [textContent]="part"></span><wbr />
        }
      </ng-template>

      <ng-template #club>
        <qor-thumbnail
          iconName="app-club-manager"
          qorAtom="primary"
          size="large"
          [imageSrc]="stored.club.uuid | getLogoImageUrl$: logoOptions() | async"
        />
        <span class="texts">
          <strong>{{ stored.club.name }}</strong>
          @if (logins.length === 1) {
            <span class="email"
              ><ng-container [ngTemplateOutlet]="email" [ngTemplateOutletContext]="{ $implicit: logins[0].email }"
            /></span>
          } @else if (logins.length) {
            <span class="count">{{
              'shared/labels.users_count_variable.val' | transloco: { count: logins.length }
            }}</span>
          }
        </span>
      </ng-template>
    }
  `,
  styleUrl: './users-in-club-item.component.scss',
})
export class UsersInClubItemComponent {
  private readonly renderer = inject(Renderer2);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly selector = inject(UserInClubSelectorService);
  protected readonly operations = inject(ClubManagerOperationsService);

  readonly storedClub = input<LegacyStoredClub | null>();

  private readonly newLoginClick$ = new Subject<void>();
  protected readonly settingsClick$ = new Subject<void>();

  protected readonly logoOptions = computed(() => {
    const { club, apiEnvironment } = this.storedClub() as LegacyStoredClub;
    const environmentType = isIdentifiersApiEnvironment(apiEnvironment) ? apiEnvironment.environmentType : undefined;
    return { clubId: club.id, logoImagePath: club.logoImageUrl, environmentType };
  });

  constructor() {
    effect(() => {
      const colorScheme = this.storedClub()?.club.ui_settings?.color_scheme;
      applyClubTheme({ renderer: this.renderer, nativeElement: this.host, colorScheme });
    });
    this.newLoginClick$
      .pipe(
        // One login form, however often somebody taps.
        exhaustMap(() => this.run((club, element) => this.operations.handleLoginToExistingClubClick(club, element))),
        takeUntilDestroyed(),
      )
      .subscribe();
    this.settingsClick$
      .pipe(
        switchMap(() => this.run((club, element) => this.operations.openClubSettingsMenu(club, element))),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  protected partsOf(address: string | null | undefined): string[] {
    return address?.split(/(?=@)/) ?? [];
  }

  protected handleClubClick(): void {
    const [user] = this.storedClub()?.storedUsers ?? [];
    if (user) this.selectUser(user.id);
    else this.newLoginClick$.next();
  }

  protected selectUser(userId: number): void {
    const clubUUID = this.storedClub()?.club.uuid;
    if (clubUUID) this.selector.selectUserInClub({ clubUUID, userId }).subscribe();
  }

  private run(
    operation: (club: LegacyStoredClub, presentingElement?: HTMLElement) => Observable<void>,
  ): Observable<void> {
    return operation(this.storedClub() as LegacyStoredClub, this.outlet?.nativeEl);
  }
}
