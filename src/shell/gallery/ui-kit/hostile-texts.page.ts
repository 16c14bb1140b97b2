import { Component } from '@angular/core';
import { ExternalLinkValueComponent } from '@kit/external-link-value/external-link-value.component';
import { HOSTILE_HTML } from '@kit/rte/hostile-html';
import { RteComponent } from '@kit/rte/rte.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const ADDRESSES = [
  'javascript:alert(1)',
  ' JaVa\tScRiPt:alert(1)',
  '\u0001javascript:alert(1)',
  'vbscript:msgbox(1)',
  'data:text/html,<script>alert(1)</script>',
];

/** Nothing here may open a window, cover the page or lead away from it. */
@Component({
  selector: 'qor-gallery-hostile-texts',
  imports: [ExternalLinkValueComponent, GalleryExampleComponent, RteComponent],
  template: `
    <qor-gallery-example heading="Addresses that a tap doesn't open">
      @for (address of addresses; track address) {
        <p><qor-external-link-value [value]="address" /></p>
      }
    </qor-gallery-example>
    @for (attack of attacks; track attack.name) {
      <qor-gallery-example [heading]="attack.name">
        <code>{{ attack.html }}</code>
        <div class="shown"><qor-rte [content]="attack.html" /></div>
      </qor-gallery-example>
    }
  `,
  styles: `
    code {
      display: block;
      overflow-wrap: anywhere;
      font-size: var(--qor-text-xs);
    }

    .shown {
      margin-top: var(--qor-space-2);
      padding: var(--qor-space-3);
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
    }
  `,
})
export class HostileTextsPage {
  protected readonly addresses = ADDRESSES;
  protected readonly attacks = Object.entries(HOSTILE_HTML).map(([name, html]) => ({
    name: `${name[0].toUpperCase()}${name.slice(1)}`,
    html,
  }));
}
