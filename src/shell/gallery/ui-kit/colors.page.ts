import { Component } from '@angular/core';
import { COLOR_TYPES } from '@core/values/color-types';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-colors',
  imports: [GalleryExampleComponent],
  template: `
    <qor-gallery-example heading="Types">
      <h1>Training on Thursday</h1>
      <h2>Under-sevens against Hilltop</h2>
      <h3>What to bring</h3>
      <p>Boots, shin pads and a bottle of water. <a href="/gallery/colors">Directions to the hall</a></p>
      <p class="quiet">Written by Max on Monday</p>
    </qor-gallery-example>

    <qor-gallery-example heading="Surfaces">
      <div class="card">A card that lies on the page</div>
      <div class="soft">A quiet block of the page</div>
    </qor-gallery-example>

    <qor-gallery-example heading="Colours as texts, surfaces and faint surfaces">
      @for (name of names; track name) {
        <div class="color" [class]="'atom-color-' + name">
          <span class="text">{{ name }}</span>
          <span class="fill">Surface</span>
          <span class="faint">Faint</span>
        </div>
      }
    </qor-gallery-example>
  `,
  styles: `
    .quiet {
      color: var(--theme-color-medium-text);
    }

    .card,
    .soft {
      margin-bottom: var(--qor-space-3);
      padding: var(--qor-space-4);
    }

    .soft {
      border-radius: var(--qor-radius-l);
      background: var(--theme-soft);
    }

    .color {
      display: grid;
      grid-template-columns: 1.2fr 1fr 1fr;
      align-items: center;
      gap: var(--qor-space-2);
      margin-bottom: var(--qor-space-2);
    }

    .text {
      color: var(--atom-color-text);
      font-weight: 600;
    }

    .fill,
    .faint {
      padding: var(--qor-space-2) var(--qor-space-3);
      border-radius: var(--qor-radius-s);
    }

    .fill {
      background: var(--atom-color-fill);
      color: var(--atom-color-on-fill);
    }

    .faint {
      background: var(--atom-color-translucent-base);
      color: var(--atom-color-text);
    }
  `,
})
export class ColorsPage {
  protected readonly names = COLOR_TYPES;
}
