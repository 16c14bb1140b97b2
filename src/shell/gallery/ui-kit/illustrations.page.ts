import { Component } from '@angular/core';
import type { IllustrationName } from '@core/graphics/illustration-name';
import { IllustrationComponent } from '@kit/illustration/illustration.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const NAMES = `no-data-dualtone no-data no-events-dualtone no-notifications-dualtone no-posts-dualtone no-teams-dualtone
  no-members-team-dualtone no-requests-dualtone no-consents-dualtone no-file-document-dualtone documents-dualtone
  no-payments-dualtone no-payment-history-dualtone money-dualtone cash-briefcase comments-disabled-dualtone
  notice-board-dualtone settings-tile-member-groups-dualtone settings-tile-place-categories-dualtone
  recomendation-illustration gift-box paper-plane-dualtone qor-welcome-dualtone office-dualtone
  app-testing-notification app-lost not-found-dualtone error-not-found-dualtone wrong-path-dualtone
  app-server-error-dualtone server-error app-maintenance-dualtone maintenance ice-cream`.split(
  /\s+/,
) as IllustrationName[];

const TAB_NAMES: readonly IllustrationName[] = [
  'app-home-fill',
  'app-team-outline-fill',
  'app-calendar-fill',
  'inbox-plane-fill',
  'app-member-profile-fill',
];

@Component({
  selector: 'qor-gallery-illustrations',
  imports: [GalleryExampleComponent, IllustrationComponent],
  template: `
    <qor-gallery-example heading="Of the tab bar: at rest and chosen">
      @for (state of ['rest', 'chosen']; track state) {
        <div class="tabs" [class]="state">
          @for (name of tabNames; track name) {
            <qor-illustration width="24px" [illustration]="name" />
          }
        </div>
      }
    </qor-gallery-example>

    <qor-gallery-example heading="As large as on a result page, and disabled">
      <div class="row">
        <qor-illustration illustration="qor-welcome-dualtone" width="min(250px, 50vw)" />
        <qor-illustration illustration="ice-cream" width="100px" [isDisabled]="true" />
      </div>
    </qor-gallery-example>

    <qor-gallery-example heading="All illustrations, as large as in an empty list">
      <ul>
        @for (name of names; track name) {
          <li><qor-illustration width="120px" [illustration]="name" />{{ name }}</li>
        }
      </ul>
    </qor-gallery-example>

    <qor-gallery-example heading="The maker's mark">
      <qor-illustration illustration="logo-powered-by-qor" width="160px" height="28px" />
    </qor-gallery-example>
  `,
  styles: `
    .row qor-illustration,
    ul qor-illustration {
      color: var(--theme-color-secondary-text);
      fill: var(--theme-color-secondary-translucent-base);
    }

    .row {
      display: flex;
      flex-wrap: wrap;
      align-items: end;
      gap: var(--qor-space-4);
    }

    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(120px, 1fr));
      gap: var(--qor-space-4) var(--qor-space-2);
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: grid;
      align-content: start;
      justify-items: center;
      min-width: 0;
      font-size: var(--qor-text-xs);
      text-align: center;
      overflow-wrap: anywhere;
    }

    .tabs {
      display: flex;
      gap: var(--qor-space-5);
      margin-bottom: var(--qor-space-3);

      &.rest {
        fill: transparent;
      }

      &.chosen {
        color: var(--theme-color-secondary-text);
        fill: currentColor;
      }
    }
  `,
})
export class IllustrationsPage {
  protected readonly names = NAMES;
  protected readonly tabNames = TAB_NAMES;
}
