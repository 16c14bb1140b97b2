import { Component, inject, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ImagesApiModule } from '@core/files/api/images-api.module';
import { ImageFitMode } from '@core/files/image-fit-mode';
import { ConfirmService } from '@core/platform/confirm.service';
import { IconComponent } from '@kit/icon/icon.component';
import { ImageDirective } from '@kit/image/image.directive';
import { PickedImageDirective } from './picked-image.directive';

/** A small picture that can be taken out, after a question. */
@Component({
  selector: 'qor-gallery-item',
  imports: [IconComponent, ImageDirective, ImagesApiModule, PickedImageDirective, TranslocoPipe],
  template: `
    @if (file(); as file) {
      <img [alt]="'shared/labels.image.val' | transloco" [qorPickedImage]="file" />
    } @else if (imageId()) {
      <img
        qorImage
        [alt]="'shared/labels.image.val' | transloco"
        [height]="100"
        [imageId]="imageId()"
        [imageModification]="fit"
        [width]="100"
      />
    }
    @if (allowRemove()) {
      <button type="button" [attr.aria-label]="'shared/actions.remove.val' | transloco" (click)="handleRemoveClick()">
        <qor-icon icon="remove-circle-2" width="18px" />
      </button>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      max-width: 100px;
      aspect-ratio: 1;
    }

    img {
      display: block;
      width: 100%;
      height: 100%;
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
      object-fit: cover;
    }

    button {
      position: absolute;
      inset: -14px -14px auto auto;
      display: grid;
      place-items: center;
      width: var(--qor-touch-target);
      height: var(--qor-touch-target);
      border: 0;
      background: radial-gradient(circle, var(--theme-card) 10px, transparent 11px);
      color: var(--theme-color-danger-text);
    }
  `,
})
export class GalleryItemComponent {
  private readonly confirmService = inject(ConfirmService);

  /** A picture that was picked just now. */
  readonly file = input<File | null>();
  readonly imageId = input<number | null>();
  readonly allowRemove = input(false);

  readonly removeClick = output();

  protected readonly fit = ImageFitMode.fit;

  protected handleRemoveClick(): void {
    const name = this.file()?.name;
    const message = name ? 'shared/actions.remove.title' : 'modules.files/actions.delete_current_image.title';
    this.confirmService.confirm({ message, entityName: name ?? '' }).subscribe(() => this.removeClick.emit());
  }
}
