import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ImagesApiModule } from '@core/files/api/images-api.module';
import { ImageFitMode } from '@core/files/image-fit-mode';
import { ImageDirective } from '@kit/image/image.directive';
import { GalleryService } from './gallery.service';

const maximumDisplayedImagesCount = 3;

/** The first pictures of a post. The last one says how many more there are, and opens all of them. */
@Component({
  selector: 'qor-gallery-preview',
  imports: [ImageDirective, ImagesApiModule, TranslocoPipe],
  providers: [GalleryService],
  template: `
    @for (id of shownIds(); track id) {
      @let isMore = $last && hiddenCount() > 0;
      <button
        type="button"
        [attr.aria-label]="
          (isMore
            ? ('modules.posts/images.labels.photo_gallery.val' | transloco) + ' +' + (hiddenCount() + 1)
            : ('shared/labels.enlarged_picture.val' | transloco) + ' ' + ($index + 1)) + suffix()
        "
        (click)="isMore ? openGallery() : openImage(id)"
      >
        <img alt="" qorImage [height]="100" [imageId]="id" [imageModification]="fit" [width]="100" />
        @if (isMore) {
          <span>+{{ hiddenCount() + 1 }}</span>
        }
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--qor-space-2);
    }

    button {
      position: relative;
      width: 100px;
      padding: 0;
      border: 0;
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
      aspect-ratio: 1;
      overflow: hidden;
    }

    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    span {
      position: absolute;
      inset: 0;
      display: grid;
      place-items: center;
      background: rgb(0 0 0 / 55%);
      color: #fff;
      font-size: var(--qor-text-xl);
      font-weight: 600;
    }
  `,
})
export class GalleryPreviewComponent {
  private readonly galleryService = inject(GalleryService);

  readonly imageIds = input<readonly number[] | null>();
  /** Says after the name of each button whose pictures it opens. */
  readonly suffix = input('');

  protected readonly fit = ImageFitMode.fit;
  protected readonly shownIds = computed(() => (this.imageIds() ?? []).slice(0, maximumDisplayedImagesCount));
  /** Beside the covered one. */
  protected readonly hiddenCount = computed(() => (this.imageIds()?.length ?? 0) - this.shownIds().length);

  protected openImage(currentImageId: number): void {
    this.galleryService.openGalleryOrImage({
      currentImageId,
      imageIds: this.imageIds() ?? [],
      isOpenedFromGallery: false,
    });
  }

  protected openGallery(): void {
    this.galleryService.openGalleryOrImage({ imageIds: this.imageIds() ?? [], isOpenedFromGallery: false });
  }
}
