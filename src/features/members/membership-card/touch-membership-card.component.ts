import { AsyncPipe } from '@angular/common';
import {
  Component,
  ErrorHandler,
  type OnChanges,
  type SimpleChanges,
  type TemplateRef,
  computed,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, forkJoin, map, of, switchMap, take } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { uncapitalize } from '@core/lib/uncapitalize';
import { FileDownloadService } from '@core/platform/file-download.service';
import { SeasonsApiModule } from '@features/teams/api/seasons-api.module';
import { SeasonsApiService } from '@features/teams/api/seasons-api.service';
import type { Season } from '@features/teams/records/season';
import { AlertComponent } from '@kit/alert/alert.component';
import { ButtonComponent } from '@kit/button/button.component';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { ImageSrcPipe } from '@kit/image/image-src.pipe';
import { LateImageDirective } from '@kit/image/late-image.directive';
import { LinkComponent } from '@kit/link/link.component';
import { oneAtATime } from '@kit/loading/one-at-a-time';
import { ProfileHeroComponent } from '@kit/profile-hero/profile-hero.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { AuthService } from '@session/auth.service';
import { GeneralMembersApiService } from '../api/general-members-api.service';
import { GeneralMembersExportsApiService } from '../api/general-members-exports-api.service';
import { MembersApiModule } from '../api/members-api.module';
import type { Member } from '../records/member';
import { runningClock } from './running-clock';
import { VersatileMembershipCardComponent } from './versatile-membership-card.component';

/** What a club confirms of its members. */
const MembershipConfirmationType = { none: 0, activeMemberInSeason: 2 } as const;

@Component({
  selector: 'qor-touch-membership-card',
  imports: [
    AlertComponent,
    AsyncPipe,
    ButtonComponent,
    ImageSrcPipe,
    LinkComponent,
    LateImageDirective,
    LoadedComponent,
    MembersApiModule,
    ProfileHeroComponent,
    SeasonsApiModule,
    TarnfoldDynamicValueListComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [class.lost]="loaded.hasFailed()" [of]="loaded">
      @if (loaded.value(); as card) {
        <div class="head">
          <qor-profile-hero
            [imageSrc]="card.member.image_id | imageSrc$: 180 | async"
            [noteTpl]="clubName"
            [title]="card.member.full_name"
            [useThumbnail]="true"
          />
          @if (club?.ui_settings?.logo_image_id | imageSrc$: 72 | async; as logo) {
            <img alt="" qorLateImage [src]="logo" />
          }
        </div>
        @if (club) {
          <div class="details">
            <qor-alert [content]="status" [qorAtom]="isActive() ? 'success' : 'danger'" />
            @if (card.member.can_generate_membership_confirmation) {
              <qor-tarnfold-dynamic-value-list [values]="values()" />
              @if (club.configuration?.allow_membership_confirmation_export) {
                <qor-button color="club" fill="color" (click)="download(card.member)">{{
                  'modules.members/membership.actions.download_confirmation.val' | transloco
                }}</qor-button>
              }
            }
          </div>
        }
        <ng-template #status>
          <strong>{{ card.member.full_name }}</strong> {{ statusText() }}
          <div class="time">
            {{ 'modules.members/membership.labels.generated_at.val' | transloco: { timestamp: time() } }}
          </div>
        </ng-template>
      }
    </qor-loaded>

    <ng-template #clubName>{{ club?.name }}</ng-template>
    <ng-template #mainTeams>
      @if (mainTeamNames(); as names) {
        {{ names }}
      } @else {
        <span class="muted">{{ 'shared/labels.not_set.val' | transloco }}</span>
      }
    </ng-template>
    <ng-template #showHide>
      <qor-link [useClubColors]="true" (click)="togglePrivateData()">{{
        (isPrivateDataShown()
          ? 'modules.members/membership.actions.hide_sensitive_data.val'
          : 'modules.members/membership.actions.show_sensitive_data.val'
        ) | transloco
      }}</qor-link>
    </ng-template>
  `,
  styles: `
    .lost {
      padding: var(--qor-space-4);
    }

    .head {
      position: relative;
      padding: var(--qor-space-5) var(--qor-space-4);
      background: linear-gradient(transparent, rgb(0 0 0 / 25%)) var(--theme-color-primary-fill);
      color: var(--theme-color-primary-on-fill);
    }

    /* At the photo's lower corner. */
    img {
      position: absolute;
      inset-inline-start: calc(50% + 16px);
      top: calc(var(--qor-space-5) + 50px);
      width: 36px;
      height: 36px;
      border: 2px solid var(--theme-color-primary-fill);
      border-radius: 50%;
      background: var(--theme-color-primary-fill);
      object-fit: contain;
    }

    .details {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
      padding: var(--qor-space-4) var(--qor-space-4) calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }

    .time,
    .muted {
      color: var(--theme-color-medium-text);
    }

    .time {
      font-variant-numeric: tabular-nums;
    }

    qor-link {
      user-select: none;
    }
  `,
})
export class TouchMembershipCardComponent extends VersatileMembershipCardComponent implements OnChanges {
  private readonly auth = inject(AuthService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly members = inject(GeneralMembersApiService);
  private readonly exports = inject(GeneralMembersExportsApiService);
  private readonly seasons = inject(SeasonsApiService);
  private readonly files = inject(FileDownloadService);
  private readonly translations = inject(TranslocoService);
  private readonly run = oneAtATime();

  private readonly mainTeams = viewChild.required<TemplateRef<unknown>>('mainTeams');
  private readonly showHide = viewChild.required<TemplateRef<unknown>>('showHide');

  private readonly shownMemberId = signal<number | undefined>(undefined);
  protected readonly club = this.auth.currentSession$.value?.club;
  protected readonly isPrivateDataShown = signal(false);
  protected readonly time = toSignal(runningClock().pipe(map((time) => time.toLocaleString())));

  protected readonly loaded = keepLoaded({
    params: this.shownMemberId,
    load: (request, memberId) =>
      forkJoin({
        member: this.members.getMembershipConfirmation(memberId, request).pipe(take(1)),
        season: this.getActiveSeason(),
      }),
  });

  protected readonly isActive = computed(
    () =>
      !!this.loaded.value()?.member.can_generate_membership_confirmation &&
      this.club?.configuration?.membership_confirmation_type !== MembershipConfirmationType.none,
  );

  /** Goes on after the name. */
  protected readonly statusText = computed(() => {
    const isForSeason =
      this.club?.configuration?.membership_confirmation_type === MembershipConfirmationType.activeMemberInSeason;
    const season = isForSeason ? this.loaded.value()?.season?.name : undefined;
    const text = this.isActive()
      ? this.translations.translate<string>('modules.members/membership.labels.active.val', { season })
      : this.translations.translate<string>('modules.members/membership.labels.not_active.val');
    return uncapitalize(text);
  });

  protected readonly mainTeamNames = computed(() =>
    this.loaded
      .value()
      ?.member.default_teams?.map(({ name }) => name)
      .join(', '),
  );

  protected readonly values = computed(() => {
    const card = this.loaded.value();
    return card ? this.createValues(card.member, card.season) : [];
  });

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    this.shownMemberId.set(this.memberId ?? undefined);
  }

  protected togglePrivateData(): void {
    this.isPrivateDataShown.update((isShown) => !isShown);
  }

  protected download({ id }: Member): void {
    this.run(() =>
      this.exports
        .exportMembershipConfirmation(id)
        .pipe(switchMap((url) => this.files.downloadFromLink(url, { mimeType: 'application/pdf' }))),
    );
  }

  /** None where several groups of teams have one each. The card stands without it, too. */
  private getActiveSeason(): Observable<Season | null> {
    return this.seasons.getAll().pipe(
      take(1),
      map((seasons) => seasons.filter(({ is_active }) => is_active)),
      map((active) => (active.length === 1 ? active[0] : null)),
      reportFailure(this.errorHandler, of(null)),
    );
  }

  private createValues(member: Member, season: Season | null): DynamicValueListItem[] {
    const row = (type: string, label: string, params: DynamicValueListItem['params']): DynamicValueListItem => ({
      type,
      label$: this.translations.selectTranslate<string>(label),
      params,
    });
    const age = this.translations.translate<string>('shared/labels.age.val', { years: member.age });
    const address = member.address?.isNotEmpty ? member.address : null;
    const since = (value: Date | null | undefined) => ({ value, format: FancyDateFormat.fancyDate });
    return [
      ...(season && !this.auth.hasClubExtendedPermissions()
        ? [row('text', 'modules.seasons/labels.season.val', { value: season.name })]
        : []),
      ...(this.club?.configuration?.allow_default_team_members
        ? [row('templateRef', 'modules.teams/labels.default_teams.val', { value: this.mainTeams() })]
        : []),
      row('date', 'modules.members/labels.member_range_from.val', since(member.member_range?.from)),
      row('date', 'modules.members/labels.organizer_range_from.val', since(member.organizer_range?.from)),
      ...(this.isPrivateDataShown()
        ? [
            row('text', 'modules.members/labels.age.val', { value: age }),
            row('externalLink', 'shared/labels.email.val', { value: member.contact_email, linkType: 'email' }),
            row('fullAddress', 'modules.members/labels.home_address.val', { value: address, alignment: 'right' }),
            row('externalLink', 'shared/labels.phone_number.val', { value: member.phone_number, linkType: 'phone' }),
          ]
        : []),
      { type: 'templateRef', label$: of(''), params: { value: this.showHide() } },
    ];
  }
}
