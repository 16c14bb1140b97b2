import { HttpBackend, HttpResponse } from '@angular/common/http';
import { Component } from '@angular/core';
import { of } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import { GraphicsService } from '@kit/graphics/graphics.service';
import { HOSTILE_SVG } from '@kit/graphics/hostile-svg';
import { IconComponent } from '@kit/icon/icon.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const ATTACKS = Object.entries(HOSTILE_SVG).map(([name, markup], index) => ({
  name,
  markup,
  icon: String(index) as IconName,
}));

/** Serves each attack as the file of an icon, inside a drawing of a ring. */
const hostileFiles: Pick<HttpBackend, 'handle'> = {
  handle: ({ url }) => {
    const attack = ATTACKS.find(({ icon }) => url.endsWith(`/${icon}.svg`))?.markup ?? '';
    const ring = '<path fill-rule="evenodd" d="M4 0a4 4 0 1 1 0 8 4 4 0 0 1 0-8Zm0 2a2 2 0 1 0 0 4 2 2 0 0 0 0-4Z"/>';
    return of(
      new HttpResponse({ body: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8">${attack}${ring}</svg>` }),
    );
  },
};

/** A ring each, and nothing else happens. */
@Component({
  selector: 'qor-gallery-hostile-drawings',
  imports: [GalleryExampleComponent, IconComponent],
  template: `
    @for (attack of attacks; track attack.name) {
      <qor-gallery-example [heading]="attack.name">
        <code>{{ attack.markup }}</code>
        <qor-icon width="24px" [icon]="attack.icon" />
      </qor-gallery-example>
    }
  `,
  styles: `
    code {
      display: block;
      margin-bottom: var(--qor-space-2);
      font-size: var(--qor-text-xs);
      overflow-wrap: anywhere;
    }
  `,
  providers: [GraphicsService, { provide: HttpBackend, useValue: hostileFiles }],
})
export class HostileDrawingsPage {
  protected readonly attacks = ATTACKS;
}
