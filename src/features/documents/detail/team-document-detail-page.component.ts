import { Component } from '@angular/core';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { DocumentPageContentComponent } from './document-page-content.component';

/** A document of a team. The way back leads to the walls. */
@Component({
  selector: 'qor-team-document-detail-page',
  imports: [DocumentPageContentComponent],
  template: `<qor-document-page-content
    [pageId]="pages.generalTeamDocumentDetail"
    [parentPageId]="pages.generalTeamsIndex"
  />`,
})
export class TeamDocumentDetailPageComponent {
  protected readonly pages = TEAMS_PAGES;
}
