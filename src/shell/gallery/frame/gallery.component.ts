import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router, RouterLink, RouterOutlet } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { filter, map } from 'rxjs';
import { GALLERY_PAGES } from '../gallery-pages';
import { TarnfoldMemberAppSplashScreenService } from '../../start-up/tarnfold-member-app-splash-screen.service';
import { GalleryBarComponent } from './gallery-bar.component';

/** The frame around every page of the gallery. */
@Component({
  selector: 'qorzone-root',
  imports: [GalleryBarComponent, IonApp, RouterLink, RouterOutlet],
  template: `
    <ion-app>
      <div id="ion-view-container-root" class="ion-page">
        <header>
          @if (pageTitle()) {
            <a [routerLink]="['/gallery']" queryParamsHandling="merge">Gallery</a>
          }
          <h1>{{ pageTitle() ?? 'Gallery' }}</h1>
          <qor-gallery-bar />
        </header>
        <router-outlet />
      </div>
    </ion-app>
  `,
  styles: `
    header {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      gap: 8px;
      padding: calc(12px + var(--ion-safe-area-top)) 16px 8px;
      border-bottom: 1px solid var(--theme-line);
    }

    h1 {
      margin: 0;
      font-size: 17px;
    }

    a {
      font-size: 17px;
      text-decoration: none;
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

  constructor() {
    inject(TarnfoldMemberAppSplashScreenService).hide();
  }
}
