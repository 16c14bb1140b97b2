import { Component, type OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular';
import { timer } from 'rxjs';
import { LoadingService } from '@kit/loading/loading.service';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { SkeletonPageComponent } from '@kit/skeleton-page/skeleton-page.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/** A part of a page that reloads in its own time. */
@Component({
  selector: 'qor-gallery-reloading-block',
  template: `<p>Reloaded {{ count() }} times</p>`,
})
class ReloadingBlockComponent implements OnInit {
  private readonly refreshable = inject(RefreshableDirective);

  protected readonly count = signal(0);

  ngOnInit(): void {
    this.refreshable.refresh$.subscribe((action) =>
      timer(1000).subscribe(() => {
        this.count.update((count) => count + 1);
        action.complete();
      }),
    );
  }
}

@Component({
  selector: 'qor-gallery-refreshing',
  imports: [
    GalleryExampleComponent,
    IonContent,
    RefreshableDirective,
    RefresherComponent,
    ReloadingBlockComponent,
    SkeletonPageComponent,
  ],
  template: `
    <qor-gallery-example heading="Pull the page down">
      <div class="page">
        <ion-content class="ion-padding" qorRefreshable>
          <qor-refresher />
          <qor-gallery-reloading-block />
        </ion-content>
      </div>
    </qor-gallery-example>

    <qor-gallery-example heading="Work that covers the page">
      <button type="button" (click)="work(true)">Behind a veil</button>
      <button type="button" (click)="work(false)">Behind a wall</button>
    </qor-gallery-example>

    <qor-gallery-example heading="A page that is still loading">
      <div class="page"><qor-skeleton-page variant="textWithIcon" /></div>
    </qor-gallery-example>
  `,
  styles: `
    .page {
      position: relative;
      height: 300px;
      border: 1px solid var(--theme-line);
      border-radius: var(--qor-radius-l);
      overflow: hidden;
    }

    button {
      min-height: var(--qor-touch-target);
      margin-inline-end: var(--qor-space-2);
    }
  `,
})
export class RefreshingPage {
  private readonly loading = inject(LoadingService);

  protected work(isTransparent: boolean): void {
    this.loading.withLoading(timer(1500), { isTransparent }).subscribe();
  }
}
