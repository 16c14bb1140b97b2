import { Component, type ElementRef, Injector, computed, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslocoPipe } from '@jsverse/transloco';
import { switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whenIdle$ } from '@core/lib/when-idle';
import { IN_CLUB_DASHBOARD_PAGES } from '@core/pages/in-club-dashboard-pages';
import { appReturns } from '@core/platform/app-returns';
import { BannerFormat } from '@core/records/banner-format';
import { askAheadForClosestEvents } from '@features/events/list/closest-events';
import { ClosestEventsListComponent } from '@features/events/list/closest-events-list.component';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { ActiveMemberProfileHeroComponent } from '@features/members/hero/active-member-profile-hero.component';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { UnreadTeamsListComponent } from '@features/teams/list/unread-teams-list.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { AuthService } from '@session/auth.service';
import { BannerModule } from '../banners/banner.module';
import { getBannersByPlacement$ } from '../banners/banners-by-placement';
import { ClubContentImagePlacement } from '../club-images/club-content-image-placement';
import { ClubContentImageModule } from '../club-images/club-content-image.module';
import { DashboardActionsComponent } from './dashboard-actions.component';
import { DashboardButtonsMenuComponent } from './dashboard-buttons-menu.component';
import { DashboardItemListComponent } from './dashboard-item-list.component';
import { HeldPlaceDirective } from './held-place.directive';
import { HeldPlacesService } from './held-places.service';

/**
 * The member's home in the club: what is due, what is new, and when the next training is. Every block comes, fails and
 * reloads alone. The page lives as long as the app: it asks again when it is seen again after something has changed.
 */
@Component({
  selector: 'qor-dashboard-page',
  imports: [
    ActiveMemberProfileHeroComponent,
    BannerModule,
    ClosestEventsListComponent,
    ClubContentImageModule,
    DashboardActionsComponent,
    DashboardButtonsMenuComponent,
    DashboardItemListComponent,
    HeldPlaceDirective,
    IonContent,
    IonHeader,
    IonTitle,
    IonToolbar,
    MembersApiModule,
    RefreshableDirective,
    RefresherComponent,
    TeamsApiModule,
    TranslocoPipe,
    UnreadTeamsListComponent,
  ],
  providers: [HeldPlacesService],
  template: `
    @defer (on idle) {
      <ion-header [class.shown]="isTitleGone()" [inert]="!isTitleGone()">
        <ion-toolbar>
          <ion-title>{{ name() || (pageId | transloco) }}</ion-title>
        </ion-toolbar>
      </ion-header>
    }
    <ion-content color="light" qorRefreshable [scrollEvents]="true" (ionScroll)="lookForTitle()">
      <qor-refresher />
      <div class="head">
        <qor-active-member-profile-hero
          [openModalsOnClick]="true"
          [useClubImage]="true"
          (titleElementRef$)="followTitle($event)"
        />
      </div>
      <div class="blocks">
        <!-- The next events are drawn first: they hold the button that people come for. -->
        @defer (on idle) {
          <qor-dashboard-buttons-menu #menu />
          <qor-dashboard-item-list
            qorHeldPlace="reminders"
            [isAwaited]="menu.member.isLoading()"
            [member]="menu.member.value()"
          />
          <qor-banner
            qorHeldPlace="banner"
            [banner]="banners()?.[formats.wideMobile]"
            [isAwaited]="!banners() || wideBanner.isLoading()"
            #wideBanner
          />
          <qor-unread-teams-list qorHeldPlace="teams" [isAwaited]="teams.isLoading()" #teams />
        } @placeholder {
          @for (height of heldPlaces(); track $index) {
            <div class="held" [style.height.px]="height"></div>
          }
        }
        <qor-closest-events-list />
        @defer (on idle) {
          <qor-club-content-image *qorPlacement="placement" />
          <qor-dashboard-actions />
          <qor-banner [banner]="banners()?.[formats.square]" />
        }
      </div>
    </ion-content>
  `,
  styleUrl: './dashboard-page.component.scss',
})
export class DashboardPageComponent {
  /** While the session is still on its way: when the next training is can't wait. */
  static readonly askAhead = askAheadForClosestEvents;

  private readonly refreshable = viewChild(RefreshableDirective);

  protected readonly pageId = IN_CLUB_DASHBOARD_PAGES.dashboard.id;
  protected readonly placement = ClubContentImagePlacement.GeneralMemberDashboard;
  protected readonly formats = BannerFormat;

  private readonly injector = inject(Injector);
  private readonly session = toSignal(inject(AuthService).currentSession$);
  protected readonly name = computed(() => this.session()?.active_member?.full_name);
  protected readonly banners = toSignal(
    whenIdle$.pipe(switchMap(() => getBannersByPlacement$({ injector: this.injector }))),
  );

  protected readonly heldPlaces = inject(HeldPlacesService).above;

  /** The member's name has gone under the upper edge. */
  protected readonly isTitleGone = signal(false);
  private title?: HTMLElement;

  constructor() {
    appReturns()
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.refreshable()?.renew());
  }

  protected followTitle({ nativeElement }: ElementRef<HTMLElement>): void {
    this.title = nativeElement;
  }

  protected lookForTitle(): void {
    this.isTitleGone.set((this.title?.getBoundingClientRect().top ?? 0) < 0);
  }
}
