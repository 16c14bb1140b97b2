import { Component, computed, inject, input } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { map, of } from 'rxjs';
import { fillPathParams } from '@core/lib/fill-path-params';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { canSeeTeamMembers } from '../can-see-team-members';
import type { Team } from '../records/team';

/** Where else to go from a team: its people, events, documents and web site. */
@Component({
  selector: 'qor-team-detail',
  imports: [DynamicActionListComponent],
  template: `<qor-dynamic-action-list [items]="items()" />`,
})
export class TeamDetailComponent {
  private readonly pages = inject(PagesRegisterService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly translations = inject(TranslocoService);

  readonly team = input<Team | null>(null);

  protected readonly items = computed(() => {
    const team = this.team();
    return team ? this.toItems(team) : [];
  });

  private toItems(team: Team): DynamicActionListItem[] {
    const { generalTeamMembers, generalTeamEventsIndex, generalTeamDocuments } = TEAMS_PAGES;
    const roster = canSeeTeamMembers(team, this.permissions)
      ? generalTeamMembers
      : 'modules.teams/labels.organizers.val';
    return [
      this.linkTo(generalTeamMembers, { team, icon: 'app-people', title: roster, isOffered: team.isSquadAccessType }),
      this.linkTo(generalTeamEventsIndex, { team, icon: 'app-team-event' }),
      this.linkTo(generalTeamDocuments, { team, icon: 'app-documents' }),
      {
        type: 'externalLink',
        label$: this.translations.selectTranslate<string>('shared/labels.web.val'),
        link: team.web_url,
        icon: { name: 'app-web' },
        isAvailable$: of(!!team.web_url),
      },
    ];
  }

  private linkTo(pageId: string, { team, icon, title = pageId, isOffered = true }: PageLink): DynamicActionListItem {
    const path = this.pages.getRawPage(pageId)?.absolutePath;
    return {
      type: 'pageLink',
      label$: this.translations.selectTranslate<string>(title),
      link: path && fillPathParams(path, { teamId: team.id }),
      icon: { name: icon },
      isAvailable$: isOffered ? this.pages.get(pageId).pipe(map((page) => !!page)) : of(false),
    };
  }
}

interface PageLink {
  team: Team;
  icon: string;
  /** The page's own, unless told otherwise. */
  title?: string;
  isOffered?: boolean;
}
