import { Component } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { COLOR_TYPES } from '@core/values/color-types';
import { AtomDirective } from '@kit/atom/atom.directive';
import { IconComponent } from '@kit/icon/icon.component';
import icons from '@core/graphics/icons.json';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-icons',
  imports: [AtomDirective, GalleryExampleComponent, IconComponent],
  template: `
    <qor-gallery-example heading="In a line of text, in the text's colour">
      Bring your <qor-icon icon="app-nomination" width="1em" [forceInline]="true" /> shirt and some
      <qor-icon icon="app-birthday" width="1em" [forceInline]="true" /> cake.
    </qor-gallery-example>

    <qor-gallery-example heading="In the colour of an atom">
      <div class="row">
        @for (color of colors; track color) {
          <qor-icon icon="app-home-fill" width="24px" [qorAtom]="color" />
        }
      </div>
    </qor-gallery-example>

    <qor-gallery-example heading="All icons">
      <ul>
        @for (name of names; track name) {
          <li><qor-icon width="24px" [icon]="name" />{{ name }}</li>
        }
      </ul>
    </qor-gallery-example>
  `,
  styles: `
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: var(--qor-space-3);
    }

    qor-icon:not(.inline) {
      margin-inline: 0;
    }

    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(9rem, 100%), 1fr));
      gap: var(--qor-space-3);
      margin: 0;
      padding: 0;
      font-size: var(--qor-text-xs);
      list-style: none;
    }

    li {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class IconsPage {
  protected readonly colors = COLOR_TYPES;
  protected readonly names = [...Object.keys(icons), 'app-chevron-forward-narrow', 'app-qor'].sort() as IconName[];
}
