import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { routeFragment, routeId } from '@core/pages/route-values';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { MembersActionsService } from '@features/members/members-actions.service';
import { ButtonComponent } from '@kit/button/button.component';
import { DialogIconComponent } from '@kit/dialog-icon/dialog-icon.component';
import { DrawersService } from '@kit/drawers/drawers.service';
import { ClickDropdownDirective } from '@kit/dropdown/click-dropdown.directive';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import type { FragmentTabItem } from '@kit/fragment-tabs/fragment-tab-item';
import { FragmentTabsComponent } from '@kit/fragment-tabs/fragment-tabs.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { TeamsApiModule } from '../api/teams-api.module';
import { canSeeTeamMembers } from '../can-see-team-members';
import type { TeamMember } from '../records/team-member';
import type { TrainingGroup } from '../records/training-group';
import { type RosterGroup, groupPlayersByPosition, ofTrainingGroup, withTrainerRoles } from './group-roster';
import { RosterService } from './roster.service';
import { TeamMemberItemListComponent } from './team-member-item-list.component';
import { TeamMemberTilesComponent } from './team-member-tiles.component';

/** The tabs, as they stand in the page's address. */
enum TeamMembersListTab {
  members = 'members',
  organizers = 'organizers',
}

/** Who plays in a team, and who looks after it. */
@Component({
  selector: 'qor-team-members-list-page',
  imports: [
    ButtonComponent,
    ClickDropdownDirective,
    DialogIconComponent,
    FragmentTabsComponent,
    IonButtons,
    IonContent,
    LoadedComponent,
    MembersApiModule,
    NoResultsComponent,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TeamMemberItemListComponent,
    TeamMemberTilesComponent,
    TeamsApiModule,
    TranslocoPipe,
  ],
  providers: [RosterService],
  template: `
    <qor-page-header [parentPageId]="teamsIndex" [title]="title() | transloco">
      <ion-buttons slot="end">
        @if (groups()?.length) {
          <qor-dialog-icon
            [icon]="isListViewActive() ? 'app-layout-cards' : 'app-layout-row'"
            [label]="
              (isListViewActive() ? 'modules.teams/actions.show_cards.val' : 'modules.teams/actions.show_list.val')
                | transloco
            "
            (click)="toggleListViewActive()"
          />
        }
      </ion-buttons>
      <qor-fragment-tabs [tabs]="tabs()" />
    </qor-page-header>
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <qor-loaded skeleton="textWithIcon" [of]="roster">
          @if (filterItems().length) {
            <qor-button
              color="systemContrast"
              size="small"
              [qorClickDropdown]="filterItems()"
              [qorDropdownTitle]="'shared/labels.choose_variant.val' | transloco"
              >{{ trainingGroup()?.name ?? ('modules.events/labels.training_groups.val' | transloco) }}</qor-button
            >
          }
          @for (group of shownGroups(); track group.name) {
            @if (isListViewActive()) {
              <qor-team-member-item-list
                [heading]="group.name"
                [imagePriority]="isStaff() ? 'onlyOrganizer' : 'onlyPlayer'"
                [showTrainerRoleName]="isStaff()"
                [teamMembers]="group.teamMembers"
                (teamMemberClick)="openMemberDrawer($event)"
              />
            } @else {
              <qor-team-member-tiles
                [heading]="group.name"
                [imagePriority]="isStaff() ? 'onlyOrganizer' : 'onlyPlayer'"
                [showTrainerRoleName]="isStaff()"
                [teamMembers]="group.teamMembers"
                (teamMemberClick)="openMemberDrawer($event)"
              />
            }
          }
          @if (groups()?.length === 0) {
            <qor-no-results
              illustration="no-members-team-dualtone"
              [title]="'modules.teams/hints.no_members.val' | transloco"
            />
          }
        </qor-loaded>
      </qor-page-column>
    </ion-content>
  `,
  styles: `
    qor-button {
      width: fit-content;
      margin: 0 0 var(--qor-space-3) auto;
    }

    qor-team-member-item-list + qor-team-member-item-list,
    qor-team-member-tiles + qor-team-member-tiles {
      margin-top: var(--qor-space-5);
    }
  `,
})
export class TeamMembersListPageComponent {
  private readonly rosters = inject(RosterService);
  private readonly drawers = inject(DrawersService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly translations = inject(TranslocoService);
  private readonly fragment = routeFragment();
  private readonly refreshable = viewChild(RefreshableDirective);

  protected readonly teamsIndex = TEAMS_PAGES.generalTeamsIndex;
  protected readonly isListViewActive = signal(true);
  private readonly trainingGroupId = signal<number | null>(null);

  protected readonly roster = keepLoaded({
    params: routeId('teamId'),
    refreshable: this.refreshable,
    load: (request, teamId) => this.rosters.load(teamId, request),
    announced$: inject(MembersActionsService).changedByStaff,
  });

  /** As it was loaded last: a pull brings those who have joined it meanwhile. */
  protected readonly trainingGroup = computed(
    () => this.roster.value()?.trainingGroups.find(({ id }) => id === this.trainingGroupId()) ?? null,
  );

  private readonly canSeePlayers = computed(() => canSeeTeamMembers(this.roster.value()?.team, this.permissions));
  protected readonly isStaff = computed(
    () => this.fragment() === TeamMembersListTab.organizers || (!!this.roster.value() && !this.canSeePlayers()),
  );

  protected readonly title = computed(() =>
    this.roster.value() && !this.canSeePlayers()
      ? 'modules.teams/labels.organizers.val'
      : TEAMS_PAGES.generalTeamMembers,
  );

  protected readonly tabs = computed<FragmentTabItem[]>(() => {
    const counts = this.roster.value()?.team.team_member_counts;
    if (!this.canSeePlayers()) return [];
    return [
      {
        value: TeamMembersListTab.members,
        title$: this.translations.selectTranslate<string>('modules.teams/labels.regular_members.val'),
        badgeValue$: of(counts?.default),
      },
      {
        value: TeamMembersListTab.organizers,
        title$: this.translations.selectTranslate<string>('modules.teams/labels.organizers.val'),
        badgeValue$: of(counts?.organizers),
      },
    ];
  });

  /** Of the chosen tab; undefined while nothing is known. */
  protected readonly groups = computed<RosterGroup[] | undefined>(() => this.groupPeople(null));
  protected readonly shownGroups = computed(() => this.groupPeople(this.trainingGroup()));

  protected readonly filterItems = computed<DropdownItem[]>(() => {
    const trainingGroups = this.roster.value()?.trainingGroups ?? [];
    if (!trainingGroups.length) return [];
    return [
      {
        title: this.translations.translate('modules.teams/actions.show_all_teams.val'),
        isSelected: !this.trainingGroup(),
        action: () => this.trainingGroupId.set(null),
      },
      ...trainingGroups.map((group) => this.toFilterItem(group)),
    ];
  });

  protected toggleListViewActive(): void {
    this.isListViewActive.update((isActive) => !isActive);
  }

  protected openMemberDrawer({ teamMember }: { teamMember: TeamMember }): void {
    this.drawers.openDrawer(REFERENCE_TYPE.member, { itemId: teamMember.member_id });
  }

  private groupPeople(trainingGroup: TrainingGroup | null): RosterGroup[] | undefined {
    const roster = this.roster.value();
    if (!roster) return undefined;
    if (!this.isStaff()) {
      const noPosition = this.translations.translate('modules.teams/team_members.labels.no_position.val');
      return groupPlayersByPosition(ofTrainingGroup(roster.players, trainingGroup), roster.positions, noPosition);
    }
    const organizers = ofTrainingGroup(roster.organizers, trainingGroup);
    const noRole = this.translations.translate('modules.events/attendance.labels.no_organizer_role.val');
    return organizers.length
      ? [{ name: null, teamMembers: withTrainerRoles(organizers, roster.trainerRoles, noRole) }]
      : [];
  }

  private toFilterItem(group: TrainingGroup): DropdownItem {
    const { players, organizers } = group.team_members_count_detail ?? {};
    const count = this.isStaff() ? organizers : players;
    return {
      title: typeof count === 'number' ? `${group.name} (${count})` : group.name,
      isSelected: group.id === this.trainingGroup()?.id,
      isHelpText: count === 0,
      action: () => this.trainingGroupId.set(group.id),
    };
  }
}
