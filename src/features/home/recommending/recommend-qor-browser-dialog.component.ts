import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { HELP_LINKS } from '@core/help/help-links';
import { ButtonComponent } from '@kit/button/button.component';
import { IllustrationComponent } from '@kit/illustration/illustration.component';
import { GoLinkDirective } from './go-link.directive';
import { RecommendQorSentenceListComponent } from './recommend-qor-sentence-list.component';

/** The same offer where the kit runs in a browser. */
@Component({
  selector: 'qor-recommend-qor-browser-dialog',
  imports: [ButtonComponent, GoLinkDirective, IllustrationComponent, RecommendQorSentenceListComponent, TranslocoPipe],
  template: `
    <qor-illustration illustration="recomendation-illustration" width="120px" />
    <div>{{ 'modules.recommend_qor/actions.recommend_qor.desc' | transloco }}</div>
    <qor-recommend-qor-sentence-list />
    <a [qorGoLink]="link">
      <qor-button color="systemContrast">{{ 'modules.recommend_qor/actions.open_web.val' | transloco }}</qor-button>
    </a>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-4);
      padding: var(--qor-space-4);
    }
  `,
})
export class RecommendQorBrowserDialogComponent {
  protected readonly link = HELP_LINKS.web.recommendation;
}
