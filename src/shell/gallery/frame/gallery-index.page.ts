import { Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { GALLERY_PAGES } from '../gallery-pages';

@Component({
  selector: 'qor-gallery-index',
  imports: [RouterLink],
  template: `
    <ul>
      @for (page of pages; track page.id) {
        <li>
          <a [routerLink]="['/gallery', page.id]" queryParamsHandling="merge">{{ page.title }}</a>
        </li>
      }
    </ul>
  `,
  styles: `
    ul {
      margin: 0;
      padding: var(--qor-space-2) 0;
      list-style: none;
    }

    a {
      display: block;
      padding: var(--qor-space-3) var(--qor-space-4);
      color: inherit;
      font-size: var(--qor-text-l);
      text-decoration: none;

      &:active {
        background: var(--theme-soft);
      }
    }
  `,
})
export class GalleryIndexPage {
  protected readonly pages = GALLERY_PAGES;
}
