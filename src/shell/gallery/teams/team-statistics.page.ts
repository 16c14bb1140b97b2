import { Component } from '@angular/core';
import { TeamStatisticTableComponent } from '@features/teams/overview/team-statistic-table.component';
import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';

@Component({
  selector: 'qor-gallery-team-statistics',
  imports: [TeamStatisticTableComponent],
  template: `<qor-team-statistic-table [contextSeason]="season" />`,
})
export class TeamStatisticsPage {
  protected readonly season = AdditionalSeasonChoice.allActiveSeasons;
}
