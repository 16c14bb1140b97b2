import { Component } from '@angular/core';
import { HOSTILE_HTML } from '@kit/rte/hostile-html';
import { RteComponent } from '@kit/rte/rte.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/** Nothing here may open a window, cover the page or lead away from it. */
@Component({
  selector: 'qor-gallery-hostile-texts',
  imports: [GalleryExampleComponent, RteComponent],
  template: `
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

    .shown:not(:has(:not(qor-rte, div))) {
      min-height: 1em;
    }
  `,
})
export class HostileTextsPage {
  protected readonly attacks = Object.entries(HOSTILE_HTML).map(([name, html]) => ({
    name: `${name[0].toUpperCase()}${name.slice(1)}`,
    html,
  }));
}
