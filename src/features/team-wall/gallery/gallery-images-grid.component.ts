import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ImagesApiModule } from '@core/files/api/images-api.module';
import { ImageFitMode } from '@core/files/image-fit-mode';
import { ImageDirective } from '@kit/image/image.directive';
import { RemoteAssetPipe } from '@kit/pipes/remote-asset.pipe';
import { SpinnerComponent } from '@kit/spinner/spinner.component';
import type { GalleryOptions } from './gallery-options';

/** More pictures than these get smaller cells. */
const LARGE_CELLS = 8;

/** All pictures at once. They show together, when the last one has come. */
@Component({
  selector: 'qor-gallery-images-grid',
  imports: [ImageDirective, ImagesApiModule, RemoteAssetPipe, SpinnerComponent, TranslocoPipe],
  template: `
    @if (!isLoaded()) {
      <qor-spinner size="large" />
    }
    <div [class.loaded]="isLoaded()" [style.--columns]="columns()">
      @for (id of options().imageIds; track id) {
        <button
          type="button"
          [attr.aria-label]="('shared/labels.enlarged_picture.val' | transloco) + ' ' + ($index + 1)"
          (click)="openImageId.emit(id); $event.stopPropagation()"
        >
          <img
            alt=""
            qorImage
            [defaultImageSrc]="'images/placeholders/404-white.svg' | remoteAsset"
            [height]="300"
            [imageId]="id"
            [imageModification]="fit"
            [useGlobalImagesEndpoint]="!!options().useGlobalImagesEndpoint"
            [width]="300"
            (isLoading)="count($event)"
          />
        </button>
      }
    </div>
  `,
  styles: `
    :host {
      --spinner-color: #fff;

      display: grid;
      align-content: center;
      height: 100%;
    }

    qor-spinner {
      position: absolute;
      inset: 50% auto auto 50%;
      translate: -50% -50%;
    }

    div {
      display: grid;
      grid-template-columns: repeat(var(--columns), minmax(0, 1fr));
      gap: var(--qor-space-1);
      opacity: 0;

      &.loaded {
        opacity: 1;
        transition: opacity 0.5s;
      }
    }

    button {
      padding: 0;
      border: 0;
      background: none;
      aspect-ratio: 1;
    }

    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
  host: { '(click)': 'closeGallery.emit()' },
})
export class GalleryImagesGridComponent {
  readonly options = input.required<GalleryOptions>();

  readonly openImageId = output<number>();
  /** A tap beside the pictures. */
  readonly closeGallery = output();

  protected readonly fit = ImageFitMode.fit;
  protected readonly columns = computed(() => (this.options().imageIds.length > LARGE_CELLS ? 6 : 2));
  private readonly finished = linkedSignal({ source: () => this.options(), computation: () => 0 });
  protected readonly isLoaded = computed(() => this.finished() >= this.options().imageIds.length);

  /** A picture that fails has come, too. */
  protected count(isLoading: boolean): void {
    if (!isLoading) this.finished.update((count) => count + 1);
  }
}
