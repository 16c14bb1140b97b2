import { Component, input } from '@angular/core';
import type { IllustrationName } from '@core/graphics/illustration-name';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { DetailItemContentDirective } from '@kit/detail-item/detail-item-templates';
import { IllustrationComponent } from '@kit/illustration/illustration.component';
import { LinkComponent } from '@kit/link/link.component';

export interface NoResultsActionLink {
  text: string;
  action: () => void;
}

/** What a list or a page shows while there is nothing in it. */
@Component({
  selector: 'qor-no-results',
  imports: [DetailItemComponent, DetailItemContentDirective, IllustrationComponent, LinkComponent],
  template: `
    <qor-detail-item [isClickable]="false">
      <ng-template qorDetailItemContent>
        <div class="column">
          @if (illustration(); as illustration) {
            <qor-illustration width="120px" [illustration]="illustration" />
          }
          @if (title()) {
            <strong>{{ title() }}</strong>
          }
          @if (subTitle()) {
            <span>{{ subTitle() }}</span>
          }
          @if (actionLink(); as link) {
            <qor-link [useClubColors]="true" (click)="link.action()">{{ link.text }}</qor-link>
          }
        </div>
      </ng-template>
    </qor-detail-item>
  `,
  styles: `
    :host {
      display: block;
    }

    .column {
      display: flex;
      flex-direction: column;
      align-items: center;
      padding-block: var(--qor-space-4);
      text-align: center;
      text-wrap: balance;
    }

    qor-illustration {
      color: var(--theme-color-secondary-text);
      fill: var(--theme-color-secondary-translucent-base);
    }

    strong {
      font-size: var(--qor-text-l);
      font-weight: 650;
    }

    span {
      margin-top: var(--qor-space-2);
      color: var(--theme-color-medium-text);
    }

    qor-link {
      min-height: var(--qor-touch-target);
      margin-top: var(--qor-space-2);
    }
  `,
})
export class NoResultsComponent {
  readonly title = input<string | null>();
  readonly subTitle = input<string | null>();
  /** An empty name shows no picture. */
  readonly illustration = input<IllustrationName | '' | null>('no-data-dualtone');
  readonly actionLink = input<NoResultsActionLink | null>();
}
