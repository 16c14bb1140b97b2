import { AsyncPipe } from '@angular/common';
import { Component, ErrorHandler, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, catchError, finalize, map, mergeMap, of, take } from 'rxjs';
import { settled } from '@core/http/settled';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { ImageSourceService } from '@core/platform/image-source.service';
import { UsersWsApiService } from '@features/inbox/unread/users-ws-api.service';
import type { Member } from '@features/members/records/member';
import { ButtonComponent } from '@kit/button/button.component';
import { RootModalController } from '@kit/dialog/root-modal-controller';
import { ImageSrcPipe } from '@kit/image/image-src.pipe';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { SelectableListItemComponent } from '@kit/selectable-list-item/selectable-list-item.component';
import { AuthService } from '@session/auth.service';
import { FailureToastsService } from '../failure-toasts.service';
import { AuthActionsService } from './auth-actions.service';
import { MemberFacesService } from './member-faces.service';
import { UserImagesApiService } from './user-images-api.service';

/** For whom the user may act in this club; a tap changes to that member. */
@Component({
  selector: 'qor-user-in-club-members-list',
  imports: [
    AsyncPipe,
    ButtonComponent,
    FancyDatePipe,
    ImageSrcPipe,
    ItemListComponent,
    ResultPageComponent,
    SelectableListItemComponent,
    TranslocoPipe,
  ],
  providers: [UserImagesApiService, { provide: ImageSourceService, useClass: MemberFacesService }],
  template: `
    @if (members()?.length === 0) {
      <qor-result-page
        illustration="error-not-found-dualtone"
        [title]="'shared/hints.empty_page.title' | transloco"
        [subTitle]="'modules.auth/hints.no_active_member.desc' | transloco"
        [button]="tryAgainButton"
        [links]="[logoutLink]"
      />
    } @else if (members(); as members) {
      <div class="list">
        <qor-item-list>
          @for (member of members; track member.id) {
            <qor-selectable-list-item
              [badgeValue]="unreadCounts().get(member.id)"
              [title]="member.full_name"
              [subTitle]="member.birthdate | fancyDate: 'fancyDate'"
              [image]="{ src: member.image_id | imageSrc$: 120 | async }"
              [isSelected]="member.id === activeMemberId() || member.id === chosenMemberId()"
              [isDisabled]="member.id === activeMemberId()"
              (selected)="handleMemberSelect(member)"
            />
          }
        </qor-item-list>
        <qor-button (click)="handleOpenClubManagerButtonClick()">{{
          'modules.club_manager/labels.my_clubs.val' | transloco
        }}</qor-button>
        <qor-button fill="link" (click)="handleLogoutButtonClick()">{{
          'modules.auth/actions.logout.val' | transloco
        }}</qor-button>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      min-height: 100%;
    }

    .list {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-3);
      max-width: 40rem;
      margin-inline: auto;
      padding: var(--qor-space-4) var(--qor-space-4) calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }

    qor-item-list {
      margin-bottom: var(--qor-space-3);
    }
  `,
})
export class UserInClubMembersListComponent {
  private readonly auth = inject(AuthService);
  private readonly authActions = inject(AuthActionsService);
  private readonly failureToasts = inject(FailureToastsService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly translations = inject(TranslocoService);
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly modals = inject(RootModalController);

  private readonly session = toSignal(this.auth.readyCurrentSession$);

  protected readonly members = computed(() => {
    const session = this.session();
    return session === undefined ? undefined : (session?.members ?? []);
  });
  protected readonly activeMemberId = computed(() => this.session()?.active_member?.id ?? null);
  /** By member. */
  protected readonly unreadCounts = toSignal(
    (inject(UsersWsApiService, { optional: true })?.totalCount$ ?? EMPTY).pipe(
      map(
        ({ new_counts_by_member }) => new Map(new_counts_by_member.map(({ member_id, count }) => [member_id, count])),
      ),
      catchError(() => EMPTY),
    ),
    { initialValue: new Map<number, number>() },
  );
  /** Marked until the app starts anew with that member. */
  protected readonly chosenMemberId = signal<number | null>(null);

  protected readonly tryAgainButton: ResultPageButton = {
    title$: this.translations.selectTranslate('modules.auth/actions.try_again.val'),
    action: () => this.refreshCurrentSession().subscribe(),
  };
  protected readonly logoutLink: ResultPageButton = {
    title$: this.translations.selectTranslate('modules.auth/actions.logout.val'),
    action: () => this.handleLogoutButtonClick(),
  };

  constructor() {
    inject(RefreshableDirective, { optional: true })
      ?.refresh$.pipe(
        mergeMap((pull) => settled(this.refreshCurrentSession()).pipe(map(() => pull.complete()))),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  refreshCurrentSession(): Observable<unknown> {
    return this.auth.checkCurrentSession({ isAskedByUser: true }).pipe(take(1));
  }

  protected handleMemberSelect({ id }: Member): void {
    this.chosenMemberId.set(id);
    this.authActions
      .selectMember(id)
      .pipe(
        finalize(() => this.chosenMemberId.set(null)),
        catchError((error: unknown) => {
          this.errorHandler.handleError(error);
          this.failureToasts.error(undefined, 'modules.club_manager/hints.member_switch_error.desc');
          return of(undefined);
        }),
      )
      .subscribe();
  }

  protected handleOpenClubManagerButtonClick(): void {
    this.pages
      .get(ClubManagerPageIds.index)
      .pipe(take(1))
      .subscribe((page) => {
        if (!page) return;
        void this.router.navigateByUrl(page.absolutePath, { replaceUrl: true });
        this.modals.dismiss().catch(() => undefined);
      });
  }

  protected handleLogoutButtonClick(): void {
    this.authActions.logout().subscribe();
  }
}
