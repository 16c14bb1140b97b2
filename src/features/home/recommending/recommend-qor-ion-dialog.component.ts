import { Component, inject } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { helpLink } from '@core/help/help-link';
import { HELP_LINKS } from '@core/help/help-links';
import { LocationService } from '@core/platform/location.service';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { RecommendQorSentenceListComponent } from './recommend-qor-sentence-list.component';

/** The offer to those who recommend the platform to another club. */
@Component({
  selector: 'qor-recommend-qor-ion-dialog',
  imports: [RecommendQorSentenceListComponent, ResultPageComponent, TranslocoPipe],
  template: `
    <qor-result-page
      illustration="recomendation-illustration"
      [button]="button"
      [subTitle]="offer"
      [title]="'modules.recommend_qor/actions.recommend_qor.title' | transloco"
      [useMinimalisticView]="true"
    />
    <ng-template #offer>
      {{ 'modules.recommend_qor/actions.recommend_qor.desc' | transloco }}
      <hr />
      <qor-recommend-qor-sentence-list />
    </ng-template>
  `,
  styles: `
    hr {
      height: 1px;
      margin-block: var(--qor-space-4);
      background: color-mix(in srgb, currentcolor 20%, transparent);
    }
  `,
})
export class RecommendQorIonDialogComponent {
  private readonly location = inject(LocationService);
  private readonly link = helpLink(HELP_LINKS.web.recommendation);

  protected readonly button: ResultPageButton = {
    title$: inject(TranslocoService).selectTranslate('modules.recommend_qor/actions.open_web.val'),
    action: () => this.location.openLink(this.link, '_blank'),
  };
}
