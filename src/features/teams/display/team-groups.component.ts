import { NgTemplateOutlet } from '@angular/common';
import { Component, type TemplateRef, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { TagComponent } from '@kit/tag/tag.component';
import { TeamGroupsApiService } from '../api/team-groups-api.service';

/** The units of the club to which something belongs; without one it belongs to the whole club. */
@Component({
  selector: 'qor-team-groups',
  imports: [NgTemplateOutlet, TagComponent, TranslocoPipe],
  template: `
    @if (shown(); as groups) {
      @for (group of groups; track group.id) {
        <qor-tag qorAtom="secondary" [value]="group.name" />
      } @empty {
        @if (customEmptyTeamGroupTemplate(); as template) {
          <ng-container [ngTemplateOutlet]="template" />
        } @else {
          <qor-tag
            qorAtom="light"
            [value]="'modules.team_groups/labels.not_restricted_for_team_groups.val' | transloco"
          />
        }
      }
    }
  `,
})
export class TeamGroupsComponent {
  private readonly api = inject(TeamGroupsApiService);

  readonly teamGroupIds = input<readonly (number | null | undefined)[] | null>();
  readonly customEmptyTeamGroupTemplate = input<TemplateRef<unknown> | null>();

  private readonly ids = computed(() => (this.teamGroupIds() ?? []).filter((id) => !!id));
  /** Nothing is read for what belongs to no unit. */
  private readonly groups = keepLoaded({
    params: () => this.ids().length > 0 || undefined,
    load: () => this.api.getAll(),
  });

  protected readonly shown = computed(() =>
    this.ids().length ? this.groups.value()?.filter(({ id }) => this.ids().includes(id)) : [],
  );
}
