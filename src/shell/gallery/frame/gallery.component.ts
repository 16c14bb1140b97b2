import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationEnd, Router, RouterLink, RouterOutlet } from '@angular/router';
import { IonApp, IonContent } from '@ionic/angular';
import { filter, map } from 'rxjs';
import { GALLERY_PAGES } from '../gallery-pages';
import { GalleryBarComponent } from './gallery-bar.component';

/** The frame around every page of the gallery. */
@Component({
  selector: 'qorzone-root',
  imports: [GalleryBarComponent, IonApp, IonContent, RouterLink, RouterOutlet],
  template: `
    <ion-app>
      <div class="ion-page">
        <header>
          <h1>
            @if (pageTitle(); as title) {
              <a [routerLink]="['/gallery']" queryParamsHandling="merge">Gallery</a> {{ title }}
            } @else {
              Gallery
            }
          </h1>
          <qor-gallery-bar />
        </header>
        <ion-content
          ><main><router-outlet /></main
        ></ion-content>
      </div>
    </ion-app>
  `,
  styles: `
    header {
      padding-top: var(--ion-safe-area-top);
      border-bottom: 1px solid var(--theme-line);
    }

    h1 {
      margin: 12px 16px 8px;
      font-size: 17px;
    }

    a {
      margin-right: 6px;
      text-decoration: none;
    }

    main {
      max-width: 720px;
      margin: 0 auto;
    }
  `,
})
export class GalleryComponent {
  private readonly router = inject(Router);

  private readonly path = toSignal(
    this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map(({ urlAfterRedirects }) => new URL(urlAfterRedirects, 'http://gallery').pathname),
    ),
  );

  protected readonly pageTitle = computed(
    () => GALLERY_PAGES.find(({ id }) => this.path() === `/gallery/${id}`)?.title,
  );
}
