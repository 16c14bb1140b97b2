/*
 * Shows pulling to refresh, and work that covers the page while it runs. The refresher and the
 * reloading block sit inside the same qorRefreshable element: the block injects that directive,
 * listens for refreshes, waits a second, raises its counter and completes the action it was given.
 * The two work buttons instead run a short timer through the loading service.
 */
import { Component, type OnInit, inject, signal } from '@angular/core';
import { timer } from 'rxjs';
import { ButtonComponent } from '@kit/button/button.component';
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
  /**
   * Found through the parent elements, so the block works only somewhere inside an element with
   * qorRefreshable; elsewhere the injection fails.
   */
  private readonly refreshable = inject(RefreshableDirective);

  protected readonly count = signal(0);

  ngOnInit(): void {
    // Each refresh starts a timer of its own and keeps its own action, so two that overlap both
    // count and both complete.
    this.refreshable.refresh$.subscribe((action) =>
      timer(1000).subscribe(() => {
        // The counter changes before complete(), so the new content is in place when this block
        // reports that it is done.
        this.count.update((count) => count + 1);
        action.complete();
      }),
    );
  }
}

@Component({
  selector: 'qor-gallery-refreshing',
  imports: [
    ButtonComponent,
    GalleryExampleComponent,
    RefreshableDirective,
    RefresherComponent,
    ReloadingBlockComponent,
    SkeletonPageComponent,
  ],
  template: `
    <div qorRefreshable>
      <qor-refresher />
      <qor-gallery-example heading="Pull this page down">
        <qor-gallery-reloading-block />
      </qor-gallery-example>
    </div>

    <qor-gallery-example heading="Work that covers the page">
      <qor-button (click)="work(true)">Behind a veil</qor-button>
      <br />
      <qor-button fill="outline" (click)="work(false)">Behind a wall</qor-button>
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
  `,
})
export class RefreshingPage {
  private readonly loading = inject(LoadingService);

  /**
   * True lets the page shine through (the veil), false hides it (the wall).
   */
  protected work(isTransparent: boolean): void {
    // The timer stands in for real work: it emits once after 1.5 seconds and completes.
    this.loading.withLoading(timer(1500), { isTransparent }).subscribe();
  }
}
