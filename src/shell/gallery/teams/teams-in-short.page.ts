import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { GeneralTeamsApiService } from '@features/teams/api/general-teams-api.service';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { DefaultTeamsTextComponent } from '@features/teams/display/default-teams-text.component';
import { TeamGroupsComponent } from '@features/teams/display/team-groups.component';
import { TeamItemComponent } from '@features/teams/display/team-item.component';
import { TrainingGroupsNamesComponent } from '@features/teams/display/training-groups-names.component';
import { GeneralTeamAdditionalDataComponent } from '@features/teams/overview/general-team-additional-data.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const [FIRST_TEAM, VETERANS] = [
  { id: 9, name: 'First team' },
  { id: 10, name: 'Veterans' },
];

@Component({
  selector: 'qor-gallery-teams-in-short',
  imports: [
    DefaultTeamsTextComponent,
    GalleryExampleComponent,
    GeneralTeamAdditionalDataComponent,
    TeamGroupsComponent,
    TeamItemComponent,
    TeamsApiModule,
    TrainingGroupsNamesComponent,
  ],
  template: `
    <qor-gallery-example heading="A team, and short facts about it">
      <qor-team-item [isDetailPage]="true" [team]="team() ?? null" />
      <qor-general-team-additional-data [team]="team() ?? null" />
    </qor-gallery-example>
    <qor-gallery-example heading="Main teams: none, one, several">
      <p><qor-default-teams-text [defaultTeams]="[]" /></p>
      <p><qor-default-teams-text [defaultTeams]="[firstTeam]" /></p>
      <p><qor-default-teams-text [defaultTeams]="[firstTeam, veterans]" /></p>
    </qor-gallery-example>
    <qor-gallery-example heading="Units of the club: two, none">
      <p><qor-team-groups [teamGroupIds]="[2, 1]" /></p>
      <p><qor-team-groups [teamGroupIds]="[null]" /></p>
    </qor-gallery-example>
    <qor-gallery-example heading="Training groups">
      <qor-training-groups-names prefix="For " suffix=" only" [teamId]="5" [trainingGroupIds]="[2, 1]" />
    </qor-gallery-example>
  `,
})
export class TeamsInShortPage {
  protected readonly firstTeam = FIRST_TEAM;
  protected readonly veterans = VETERANS;
  protected readonly team = toSignal(inject(GeneralTeamsApiService).getSingle(5));
}
