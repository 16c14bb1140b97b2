import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IconComponent } from '@kit/icon/icon.component';

/** What everybody gets from a recommendation. */
@Component({
  selector: 'qor-recommend-qor-sentence-list',
  imports: [IconComponent, TranslocoPipe],
  template: `
    @for (sentence of sentences; track sentence) {
      <div><qor-icon icon="attendance-type-check" width="12px" /> {{ sentence | transloco }}</div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-2);
      text-align: start;
    }

    div {
      display: flex;
      align-items: baseline;
      gap: var(--qor-space-2);
    }

    qor-icon {
      flex: none;
      margin: 0;
    }
  `,
})
export class RecommendQorSentenceListComponent {
  protected readonly sentences = [
    'modules.recommend_qor/hints.recommend_qor_p1.val',
    'modules.recommend_qor/hints.recommend_qor_p2.val',
    'modules.recommend_qor/hints.recommend_qor_p3.val',
  ];
}
