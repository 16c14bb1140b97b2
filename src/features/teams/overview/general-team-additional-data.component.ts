import { PercentPipe } from '@angular/common';
import { Component, ErrorHandler, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { EMPTY, map, switchMap } from 'rxjs';
import { AggregationsApiModule } from '@core/api/aggregations-api.module';
import { reportFailure } from '@core/errors/report-failure';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { LocationService } from '@core/platform/location.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { BadgeComponent } from '@kit/badge/badge.component';
import { IconComponent } from '@kit/icon/icon.component';
import { LinkComponent } from '@kit/link/link.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { AuthService } from '@session/auth.service';
import { CanActiveMemberPipe } from '@session/permissions/can-active-member.pipe';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { canSeeTeamMembers } from '../can-see-team-members';
import type { Team } from '../records/team';
import { GeneralTeamDialogsModule, GeneralTeamDialogsService } from './general-team-dialogs.service';
import { TeamOverviewFiguresService } from './team-overview-figures.service';

/** Short facts under the name of a team, some of which lead on. */
@Component({
  selector: 'qor-general-team-additional-data',
  imports: [
    AggregationsApiModule,
    BadgeComponent,
    CanActiveMemberPipe,
    GeneralTeamDialogsModule,
    IconComponent,
    LinkComponent,
    PageLinkPipe,
    PercentPipe,
    RouterLink,
    TooltipDirective,
    TranslocoPipe,
  ],
  template: `
    @if (team(); as team) {
      @let params = { teamId: team.id };
      @if (team.team_group; as group) {
        <span><qor-icon icon="micro-lock-shield" width="14px" />{{ group.name }}</span>
      }
      @if (team.season?.name; as season) {
        @if (team.running_in_not_active_season) {
          <span class="warning" [qorTooltip]="'modules.teams/hints.team_running_in_season.val' | transloco: { season }">
            <qor-icon icon="micro-calendar-warning-bold" width="14px" />{{ season }}
          </span>
        } @else {
          <span><qor-icon icon="micro-calendar" width="14px" />{{ season }}</span>
        }
      }
      <span>
        <qor-icon icon="micro-users" width="14px" />
        @if (team.isSquadAccessType) {
          @let count =
            'modules.members/labels.members_count.val' | transloco: { members_count: team.totalUniqueTeamMembersCount };
          @let roster = canSeeMembers() ? (membersPage() | pageLink: params) : null;
          @if (roster) {
            <qor-link [routerLink]="roster">{{ count }}</qor-link>
          } @else {
            {{ count }}
          }
        } @else if (team.isEveryoneAccessType) {
          {{ 'modules.team/labels.all_members.val' | transloco }}
        } @else {
          {{ 'modules.team/labels.all_members_by_group.val' | transloco }}
        }
      </span>
      @if (team.isSquadAccessType && showsAttendance()) {
        @let rate = figures()?.averageAttendanceRate;
        @if ({ object: team, permission: 'read', relatedObjectType: attendance } | qorCanActiveMember) {
          <span>
            <qor-icon icon="micro-calendar-check" width="14px" />
            <qor-link
              [qorTooltip]="'modules.teams/labels.team_average_presence.desc' | transloco"
              [routerLink]="attendancePage() | pageLink: params"
              >{{
                rate ? (rate | percent) : ('modules.events/actions.show_training_event_attendance.val' | transloco)
              }}</qor-link
            >
            @if (figures()?.unclosedTrainingsCount; as unclosed) {
              <qor-badge qorAtom="warning" [qorTooltip]="'modules.teams/labels.unclosed_trainings.desc' | transloco">{{
                unclosed
              }}</qor-badge>
            }
          </span>
        } @else if (rate) {
          <span><qor-icon icon="micro-calendar-check" width="14px" />{{ rate | percent }}</span>
        }
      }
      @if (team.web_url; as url) {
        <span>
          <qor-icon icon="micro-web" width="14px" />
          <qor-link role="link" (click)="location.openLink(url, '_blank')">{{
            'shared/labels.web.val' | transloco
          }}</qor-link>
        </span>
      }
      <span>
        <qor-icon icon="micro-cog-settings" width="14px" />
        <qor-link (click)="openTeamSettingsOverviewDialog(team)">{{
          'shared/labels.settings.val' | transloco
        }}</qor-link>
      </span>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--qor-space-4);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }

    span {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
      min-height: var(--qor-touch-target);
    }

    .warning {
      color: var(--theme-color-warning-text);
    }
  `,
  providers: [TeamOverviewFiguresService],
})
export class GeneralTeamAdditionalDataComponent {
  private readonly dialogs = inject(GeneralTeamDialogsService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly overview = inject(TeamOverviewFiguresService);
  private readonly pages = inject(PagesRegisterService);
  private readonly permissions = inject(ObjectsPermissionsService);

  readonly team = input<Team | null>();

  protected readonly location = inject(LocationService);
  protected readonly attendance = REFERENCE_TYPE.attendance;
  protected readonly membersPage = toSignal(this.pages.get(TEAMS_PAGES.generalTeamMembers));
  protected readonly attendancePage = toSignal(this.pages.get(TEAMS_PAGES.generalTeamAttendanceOverview));
  protected readonly canSeeMembers = computed(() => canSeeTeamMembers(this.team(), this.permissions));
  protected readonly showsAttendance = toSignal(
    inject(AuthService).currentSession$.pipe(
      map((session) => session?.club?.configuration?.show_attendance_stats === true),
    ),
  );

  private readonly teamId = computed(() => this.team()?.id);
  protected readonly figures = toSignal(
    toObservable(this.teamId).pipe(
      switchMap((id) => (id ? this.overview.load(id).pipe(reportFailure(this.errorHandler)) : EMPTY)),
    ),
  );

  protected openTeamSettingsOverviewDialog(team: Team): void {
    this.dialogs.openTeamSettingsOverview(team).subscribe();
  }
}
