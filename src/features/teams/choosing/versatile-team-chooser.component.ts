import { Component, Input } from '@angular/core';
import { TeamGroupChoice } from '@data-grid/filters/team-group/team-group-choice';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { RelatedObjectPermission } from '@session/records/basic-object-permissions';
import { AdditionalSeasonChoice } from '../seasons/additional-season-choice';
import type { TeamChooserFormGroup } from './team-chooser-form';

/** What every look of the team chooser has in common. */
@Component({ selector: 'qor-versatile-team-chooser', template: '' })
export abstract class VersatileTeamChooserComponent extends BaseVersatileComponent {
  @Input() seasonId: number | AdditionalSeasonChoice | null = AdditionalSeasonChoice.allActiveSeasons;
  @Input() teamGroupId: number | TeamGroupChoice | null = TeamGroupChoice.all;
  @Input() teamChooserFormGroup?: TeamChooserFormGroup;
  /** Null while nobody knows yet: then the choice stays as it is. */
  @Input() canBeForClub: boolean | null = false;
  @Input() labelOnTop = false;
  @Input() label?: string | null;
  @Input() hideTrainingGroupsLabel = false;
  @Input() standaloneModalComponent = false;
  /** Always chosen; nobody can take them out. */
  @Input() hiddenTeamIds: readonly number[] = [];
  @Input() showTeamGroupLabel = true;
  /** Whether the teams are read as a member or as the club's staff. */
  @Input() endpointType: 'general' | 'management' = 'management';
  /** What the acting member must be allowed to do with a team to be offered it. */
  @Input() permissionForRelatedObject?: RelatedObjectPermission | null;
}
