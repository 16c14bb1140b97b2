import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IllustrationComponent } from '@kit/illustration/illustration.component';

/** Advertises the partner programme. The page deals with the tap. */
@Component({
  selector: 'qor-recommend-qor-ion-card',
  imports: [IllustrationComponent, TranslocoPipe],
  host: { class: 'card' },
  template: `
    <div class="texts">
      <strong>{{ 'modules.recommend_qor/actions.recommend_qor_banner.title' | transloco }}</strong>
      <span>{{ 'modules.recommend_qor/actions.recommend_qor_banner.desc' | transloco }}</span>
      <span class="more">{{ 'modules.recommend_qor/actions.recommend_qor_banner.val' | transloco }}</span>
    </div>
    <qor-illustration illustration="gift-box" width="80px" />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--qor-space-3);
      padding: var(--qor-space-4);
      cursor: pointer;
    }

    .texts {
      display: grid;
      flex: 1;
      gap: var(--qor-space-1);
      min-width: 0;
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }

    strong,
    .more {
      color: var(--theme-color-secondary-text);
    }

    strong {
      font-size: var(--qor-text-l);
    }

    .more {
      text-decoration: underline;
      text-underline-offset: 0.15em;
    }

    qor-illustration {
      flex: none;
      color: var(--theme-color-secondary-text);
      fill: var(--theme-color-secondary-translucent-base);
    }
  `,
})
export class RecommendQorIonCardComponent {}
