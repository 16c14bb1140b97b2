import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { fillPathParams } from '@core/lib/fill-path-params';
import type { BasicPage } from '@core/pages/basic-page';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ButtonComponent } from '@kit/button/button.component';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { RestrictionsPipe } from '../display/restrictions.pipe';
import type { Team } from '../records/team';
import type { TeamConfiguration } from '../records/team-configuration';

/** What members may add to their posts, in the order in which it is listed. */
const POST_SETTINGS = [
  'post_player_survey',
  'post_player_attach_images',
  'post_player_attach_documents',
  'post_player_attach_files',
  'post_player_comments',
  'post_player_pin',
  'post_player_notify',
] as const satisfies readonly (keyof TeamConfiguration)[];

/** How a team and its wall are set up, to be read. */
@Component({
  selector: 'qor-general-team-settings-overview',
  imports: [ButtonComponent, TarnfoldDynamicValueListComponent, TranslocoPipe],
  template: `
    <qor-tarnfold-dynamic-value-list [values]="basicValues()" />
    @if (managementValues().length) {
      <qor-tarnfold-dynamic-value-list
        [heading]="'modules.teams/general_settings.labels.management_configuration.title' | transloco"
        [values]="managementValues()"
      />
    }
    <qor-tarnfold-dynamic-value-list
      [heading]="'modules.teams/general_settings.labels.posts_configuration.title' | transloco"
      [values]="postValues()"
    />
    @if (canChange() && updatePage(); as page) {
      <qor-button (click)="navigateToPage(page, team().id)">{{
        'modules.teams/actions.change_settings.val' | transloco
      }}</qor-button>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-5);
      padding: var(--qor-space-4);
    }
  `,
  providers: [RestrictionsPipe],
})
export class GeneralTeamSettingsOverviewComponent {
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF);
  private readonly pages = inject(PagesRegisterService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly restrictions = inject(RestrictionsPipe);
  private readonly router = inject(Router);
  private readonly translations = inject(TranslocoService);

  readonly team = input.required<Team>();

  private readonly trainingGroupsPage = toSignal(this.pages.get(TEAMS_PAGES.generalTeamTrainingGroups));
  protected readonly updatePage = toSignal(this.pages.get(TEAMS_PAGES.managementTeamUpdate));
  protected readonly canChange = computed(() =>
    this.permissions.canActiveMember({ object: this.team(), permission: 'write' }),
  );

  protected readonly basicValues = computed(() => {
    const team = this.team();
    const { gender, birth_year_range: yearRange, prohibit_representatives } = team;
    return [
      this.text('modules.team_groups/labels.team_group.val', team.team_group?.name),
      this.text('modules.seasons/labels.season.val', team.season?.name),
      this.text(
        'modules.teams/labels.team_members_restrictions.val',
        this.restrictions.transform({ gender, yearRange }, false),
      ),
      this.yesOrNo('modules.teams/labels.show_club_events.val', team.show_club_events),
      this.yesOrNo('modules.teams/labels.show_club_documents.val', team.show_club_documents),
      ...(prohibit_representatives ? [this.yesOrNo('modules.teams/labels.prohibit_representatives.val', true)] : []),
    ];
  });

  protected readonly managementValues = computed(() => {
    const team = this.team();
    if (!this.permissions.canActiveMember({ object: team, permission: 'is-organizer' })) return [];
    return [
      ...(team.isSquadAccessType ? [this.describeTrainingGroups(team)] : []),
      this.yesOrNo('modules.teams/label.show_unsaved_attendance_alert.val', team.watch_attendance),
      this.yesOrNo('modules.teams/labels.team_members_visible_to_others.val', !team.hide_team_members),
    ];
  });

  protected readonly postValues = computed(() => {
    const { can_players_post, evaluated_configuration } = this.team();
    const canPost = this.yesOrNo('modules.teams/general_settings.labels.can_players_post.val', can_players_post);
    if (!can_players_post) return [canPost];
    const settings = POST_SETTINGS.map((name) =>
      this.yesOrNo(`modules.teams/general_settings.labels.${name}.val`, evaluated_configuration?.[name]),
    );
    return [canPost, ...settings];
  });

  protected navigateToPage(page: BasicPage, teamId: number): void {
    this.dialog.close();
    void this.router.navigateByUrl(fillPathParams(page.absolutePath, { teamId }));
  }

  private describeTrainingGroups(team: Team): DynamicValueListItem {
    const count = team.training_groups_count ?? 0;
    const text = this.translations.translate<string>('shared/labels.groups_count_variable.val', { count });
    const page = this.trainingGroupsPage();
    const query = { object: team, permission: 'write', relatedObjectType: REFERENCE_TYPE.trainingGroup };
    const canOpen = page && this.permissions.canActiveMember(query);
    return {
      ...this.text('modules.events/labels.training_groups.val', text),
      ...(canOpen && { action: () => this.navigateToPage(page, team.id) }),
    };
  }

  private text(label: string, value: string | null | undefined): DynamicValueListItem {
    return { type: 'text', label$: this.translations.selectTranslate<string>(label), params: { value } };
  }

  private yesOrNo(label: string, value: boolean | null | undefined): DynamicValueListItem {
    const label$ = this.translations.selectTranslate<string>(label);
    return { type: 'boolean', label$, params: { value, showIcons: true } };
  }
}
