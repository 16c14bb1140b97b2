import { CdkTrapFocus } from '@angular/cdk/a11y';
import type { OverlayRef } from '@angular/cdk/overlay';
import {
  Component,
  DOCUMENT,
  DestroyRef,
  ErrorHandler,
  ViewEncapsulation,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
} from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { Subject, filter, switchMap, take, timer } from 'rxjs';
import { ImagesApiModule } from '@core/files/api/images-api.module';
import { ImagesApiService } from '@core/files/api/images-api.service';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { FileDownloadService } from '@core/platform/file-download.service';
import { ViewportService } from '@core/platform/viewport.service';
import { IconComponent } from '@kit/icon/icon.component';
import { closeByBackButton } from '@kit/overlay/back-button';
import { GalleryImagePreviewComponent } from './gallery-image-preview.component';
import { GalleryImagesGridComponent } from './gallery-images-grid.component';
import type { GalleryOptions } from './gallery-options';

const FADE_MS = 200;

/** What fills the screen while pictures are looked at: one of them, or all. */
@Component({
  selector: 'qor-gallery-content',
  imports: [
    CdkTrapFocus,
    GalleryImagePreviewComponent,
    GalleryImagesGridComponent,
    IconComponent,
    ImagesApiModule,
    TranslocoPipe,
  ],
  template: `
    <div
      role="dialog"
      aria-modal="true"
      cdkTrapFocus
      cdkTrapFocusAutoCapture
      [attr.aria-label]="'modules.posts/images.labels.photo_gallery.val' | transloco"
    >
      <div class="view" [class.closing]="isClosing()">
        @if (options().currentImageId) {
          <qor-gallery-image-preview
            [options]="options()"
            [(isMenubarVisible)]="isMenubarVisible"
            (closeGallery)="closeImageAndOpenGallery($event)"
            (visibleImageIdChange)="visibleImageId.set($event)"
          />
        } @else {
          <qor-gallery-images-grid
            [options]="options()"
            (closeGallery)="closeGallery()"
            (openImageId)="openImageOrBackToGallery(true, $event)"
          />
        }
      </div>
      <div class="bar top" [class.hidden]="!isMenubarVisible()">
        @if (options().currentImageId) {
          <button
            type="button"
            [attr.aria-label]="'modules.posts/images.labels.photo_gallery.val' | transloco"
            (click)="openImageOrBackToGallery(false)"
          >
            <qor-icon icon="app-layout-cards" width="25px" />
          </button>
        }
        <button
          type="button"
          class="close"
          [attr.aria-label]="'shared/actions.close.val' | transloco"
          (click)="closeGallery()"
        >
          <qor-icon icon="close" width="25px" />
        </button>
      </div>
      @if (visibleImageId(); as imageId) {
        <div class="bar bottom" [class.hidden]="!isMenubarVisible()">
          <button
            type="button"
            [attr.aria-label]="'shared/actions.download.val' | transloco"
            (click)="downloadImage(imageId)"
          >
            <qor-icon icon="app-download-outline" width="25px" />
          </button>
        </div>
      }
    </div>
  `,
  styleUrl: './gallery-content.component.scss',
  encapsulation: ViewEncapsulation.None,
})
export class GalleryContentComponent {
  private readonly images = inject(ImagesApiService);
  private readonly downloads = inject(FileDownloadService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly destroyRef = inject(DestroyRef);
  private readonly document = inject(DOCUMENT);

  readonly options = input<GalleryOptions>({ imageIds: [], isOpenedFromGallery: false });
  readonly overlayRef = input<OverlayRef>();
  /** Makes other options the ones that show. */
  readonly updateVisibleImage = input<(options: GalleryOptions) => void>();

  protected readonly isMenubarVisible = signal(true);
  protected readonly isClosing = signal(false);
  /** Swiping leaves the options alone, so the picture that shows is kept beside them. */
  protected readonly visibleImageId = linkedSignal(() => this.options().currentImageId);

  private readonly closing$ = new Subject<void>();

  constructor() {
    const viewport = inject(ViewportService);
    viewport.unlockScreenOrientation();
    this.destroyRef.onDestroy(() => viewport.lockScreenOrientation());

    this.setPageInert(true);
    this.destroyRef.onDestroy(() => this.setPageInert(false));
    closeByBackButton(() => this.leave());
    effect((onCleanup) => {
      const overlay = this.overlayRef();
      const subscriptions = [
        overlay?.backdropClick().subscribe(() => this.leave()),
        overlay
          ?.keydownEvents()
          .pipe(filter(({ key }) => key === 'Escape'))
          .subscribe(() => this.leave()),
      ];
      onCleanup(() => subscriptions.forEach((subscription) => subscription?.unsubscribe()));
    });
    this.closing$
      .pipe(
        switchMap(() => timer(FADE_MS)),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        // The focus goes back as the pictures go.
        this.setPageInert(false);
        this.overlayRef()?.dispose();
      });
  }

  closeGallery(): void {
    this.isClosing.set(true);
    this.closing$.next();
  }

  /** From a picture that was chosen among all of them back to these, else out. */
  closeImageAndOpenGallery({ isOpenedFromGallery }: GalleryOptions): void {
    if (isOpenedFromGallery) this.openImageOrBackToGallery(false);
    else this.closeGallery();
  }

  openImageOrBackToGallery(isOpenedFromGallery: boolean, currentImageId?: number): void {
    if (!currentImageId) this.isMenubarVisible.set(true);
    this.updateVisibleImage()?.({ ...this.options(), currentImageId, isOpenedFromGallery });
  }

  downloadImage(imageId: number): void {
    this.images
      .getImageDownloadLink$(imageId)
      .pipe(
        take(1),
        switchMap(({ downloadLink, fileName, mimeType }) =>
          this.downloads.downloadFromLink(downloadLink, { fileName, mimeType }),
        ),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe({ error: (error: unknown) => this.errorHandler.handleError(error) });
  }

  /** Who listens hears the pictures alone, and what a notice says. */
  private setPageInert(isInert: boolean): void {
    this.document.querySelector('ion-router-outlet')?.toggleAttribute('inert', isInert);
  }

  private leave(): void {
    this.closeImageAndOpenGallery(this.options());
  }
}
