import { DecimalPipe, NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { map } from 'rxjs';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withSort, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DataGridComponent } from '@data-grid/grid/data-grid.component';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { IconComponent } from '@kit/icon/icon.component';
import { LinkComponent } from '@kit/link/link.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { CanActiveMemberPipe } from '@session/permissions/can-active-member.pipe';
import { canPermissionFilterModifier } from '@session/permissions/can-permission-filter-modifier';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { TeamAnalyticsModule, TeamAnalyticsService } from '../api/team-analytics.service';
import { RestrictionsPipe } from '../display/restrictions.pipe';
import { TeamAccessType } from '../records/team-access-type';
import type { TeamAnalytics } from '../records/team-analytics';
import { type SeasonChoice, seasonFilterModifier } from '../seasons/season-choice';

const counted = (name: string): TableHeadCell => ({
  title: `modules.teams/labels.${name}.abbr`,
  hint: `modules.teams/labels.${name}.val`,
  align: 'center',
});

/** The squads of a season in figures, with what waits to be put in order. */
@Component({
  selector: 'qor-team-statistic-table',
  imports: [
    CanActiveMemberPipe,
    DataGridComponent,
    DecimalPipe,
    IconComponent,
    LinkComponent,
    NgTemplateOutlet,
    PageLinkPipe,
    RestrictionsPipe,
    RouterLink,
    TableBodyDirective,
    TeamAnalyticsModule,
    TranslocoPipe,
  ],
  template: `
    <qor-data-grid
      [data]="teams.value()"
      [headCells]="headCells()"
      [isLoading]="teams.isLoading()"
      [dataGridOptions]="options()"
      (dataGridOptionsChange)="options.set($event)"
    >
      <ng-template let-team qorTableBody [typeDef]="teamType">
        @let params = { teamId: team.id };
        @let roster = membersPage() | pageLink: params;
        <td>
          <qor-link [routerLink]="wallPage() | pageLink: params" [useClubColors]="true">{{ team.name }}</qor-link>
        </td>
        <td>
          @if (team.team_group) {
            {{ team.team_group }}
          } @else {
            <small>{{ 'shared/labels.not_set.val' | transloco }}</small>
          }
        </td>
        <td>{{ { gender: team.gender, yearRange: team.birth_year_range } | restrictions }}</td>
        <td>
          @if ((team.age_avg ?? 0) > 0) {
            {{ team.age_avg | number: '1.1-1' }}
          } @else {
            <qor-icon icon="minus" width="24px" />
          }
        </td>
        <td>
          @let groups =
            team.training_groups_count
              ? ('modules.teams/labels.training_groups_count_variable.abbr'
                | transloco: { count: team.training_groups_count })
              : ('modules.teams/labels.no_training_groups.abbr' | transloco);
          @let groupsLink = trainingGroupsPage() | pageLink: params;
          @if (
            groupsLink && ({ object: team, permission: 'write', relatedObjectType: trainingGroup } | qorCanActiveMember)
          ) {
            <qor-link [routerLink]="groupsLink">{{ groups }}</qor-link>
          } @else {
            {{ groups }}
          }
        </td>
        @for (count of [team.players_count, team.default_players_count, team.organizers_count]; track $index) {
          <td>
            @if (count) {
              <qor-link [routerLink]="roster">{{ count }}</qor-link>
            } @else {
              <qor-icon icon="minus" width="24px" />
            }
          </td>
        }
        <ng-container
          [ngTemplateOutlet]="open"
          [ngTemplateOutletContext]="{
            count: team.events_without_saved_attendance_count,
            text:
              'modules.events/labels.events_count_variable.val'
              | transloco: { count: team.events_without_saved_attendance_count },
            link: attendancePage() | pageLink: params,
          }"
        />
        <ng-container
          [ngTemplateOutlet]="open"
          [ngTemplateOutletContext]="{
            count: team.members_with_invalid_health_checkup_count,
            text:
              'modules.members/labels.medical_checkups_count_variable.val'
              | transloco: { count: team.members_with_invalid_health_checkup_count },
            link: roster,
          }"
        />
        @if (canSeePayments()) {
          <ng-container
            [ngTemplateOutlet]="open"
            [ngTemplateOutletContext]="{
              count: team.unpaid_payments_after_maturity_count,
              text:
                'modules.payments/labels.payments_count_variable.val'
                | transloco: { payments_count: team.unpaid_payments_after_maturity_count },
              link: roster,
            }"
          />
        }
      </ng-template>
    </qor-data-grid>

    <ng-template let-count="count" let-link="link" let-text="text" #open>
      <td>
        @if (count) {
          <qor-link class="danger" [routerLink]="link">{{ text }}</qor-link>
        } @else {
          <qor-icon class="done" icon="check-circle-outline" role="img" width="16px" [attr.aria-label]="text" />
        }
      </td>
    </ng-template>
  `,
  styles: `
    small,
    qor-icon {
      color: var(--theme-color-medium-text);
    }

    .danger {
      color: var(--theme-color-danger-text);
    }

    .done {
      color: var(--theme-color-success-text);
    }
  `,
})
export class TeamStatisticTableComponent {
  private readonly analytics = inject(TeamAnalyticsService);
  private readonly pages = inject(PagesRegisterService);

  readonly contextSeason = input<SeasonChoice>();

  protected readonly teamType!: TeamAnalytics;
  protected readonly trainingGroup = REFERENCE_TYPE.trainingGroup;
  protected readonly wallPage = toSignal(this.pages.get(TEAMS_PAGES.generalTeamDashboard));
  protected readonly membersPage = toSignal(this.pages.get(TEAMS_PAGES.generalTeamMembers));
  protected readonly trainingGroupsPage = toSignal(this.pages.get(TEAMS_PAGES.generalTeamTrainingGroups));
  protected readonly attendancePage = toSignal(this.pages.get(TEAMS_PAGES.generalTeamAttendanceOverview));
  protected readonly canSeePayments = toSignal(
    inject(GlobalPermissionsService).canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.payment,
      permissionType: 'access',
    }),
  );

  /** Sorted otherwise by the user; another season starts afresh. */
  protected readonly options = linkedSignal(() =>
    createDataGridOptions(
      canPermissionFilterModifier('view'),
      withFilter('access_type', FilterOperator.EQUAL, TeamAccessType.squad),
      seasonFilterModifier(this.contextSeason()),
      withSort('order', 'ascend'),
      withoutPagination,
    ),
  );

  protected readonly teams = keepLoaded({
    params: this.options,
    load: (request, options) =>
      this.analytics.getAllWithMeta({ ...request, options }).pipe(map(({ data }): TeamAnalytics[] => data)),
  });

  protected readonly headCells = computed((): TableHeadCell[] => [
    { title: 'modules.documents/labels.name.val', sortKey: 'name', isFullWidth: true, isNoWrap: true },
    { title: 'modules.team_groups/labels.team_group.abbr', hint: 'modules.team_groups/labels.team_group.val' },
    { title: 'modules.teams/labels.team_members_restrictions.val' },
    { title: 'modules.teams/labels.average_age.val', align: 'right' },
    {
      title: 'modules.events/labels.training_groups.abbr',
      hint: 'modules.events/labels.training_groups.val',
      align: 'center',
    },
    counted('all_players_count'),
    counted('default_team_players_count'),
    counted('organizers_count'),
    {
      title: 'modules.events/labels.attendance_unsaved_events.abbr',
      hint: 'modules.events/labels.attendance_unsaved_events.val',
      align: 'center',
    },
    counted('invalid_medical_checkups_count'),
    ...(this.canSeePayments()
      ? [
          {
            title: 'modules.payments/labels.total_overdue_payments_count.abbr',
            hint: 'modules.payments/labels.total_overdue_payments_count.desc',
            align: 'center' as const,
          },
        ]
      : []),
  ]);
}
