/*
 * Opens the image cropper with different limits and shows the picture it returns. The buttons pass
 * their parameters to open, the cropper's result is echoed back as if it had been stored, and the
 * signal with that result decides what the page shows.
 */
import { Component, inject, signal } from '@angular/core';
import { of } from 'rxjs';
import type { ImageRecord } from '@core/files/records/image-record';
import {
  type ImageCropperParams,
  ImagesModalFormsService,
} from '@forms/controls/image-cropper/images-modal-forms.service';
import { ButtonComponent } from '@kit/button/button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/**
 * Shared by both profile photo buttons. The second spreads it into a new object to add
 * isDeleteAvailable, so the constant stays as it is.
 */
const PROFILE_PHOTO: ImageCropperParams = { minWidth: 300, minHeight: 300, hasAspectRatio: true, isCircle: true };

@Component({
  selector: 'qor-gallery-photos',
  imports: [ButtonComponent, GalleryExampleComponent],
  template: `
    <qor-gallery-example heading="A photo and the part of it to keep">
      <qor-button fill="outline" (click)="open(profilePhoto)">First profile photo</qor-button>
      <qor-button fill="outline" (click)="open({ ...profilePhoto, isDeleteAvailable: true })">
        Another profile photo
      </qor-button>
      <qor-button fill="outline" (click)="open({ hintText: 'It stands above the text.' })">Any shape</qor-button>
      @if (stored() === null) {
        <p>Removed</p>
      } @else if (stored(); as photo) {
        <img alt="Stored photo" [src]="photo.srcValue" />
      }
    </qor-gallery-example>
  `,
  styles: `
    qor-button {
      margin-block-end: var(--qor-space-2);
    }

    img {
      max-width: 100%;
      border-radius: var(--qor-radius-m);
    }
  `,
  providers: [ImagesModalFormsService],
})
export class PhotosPage {
  private readonly imagesForms = inject(ImagesModalFormsService);

  protected readonly profilePhoto = PROFILE_PHOTO;
  /**
   * Has three states: undefined before anything is stored, null after a removal, and a record to
   * show. The template tests for null first, because its second branch tests only for a truthy
   * value and would treat null like undefined.
   */
  protected readonly stored = signal<ImageRecord | null | undefined>(undefined);

  protected open(formComponentParams: ImageCropperParams): void {
    this.imagesForms.openImageCropper({
      formComponentParams,
      // Takes the place of an upload by answering at once; the wrapping object is the shape that
      // the observer below unpacks.
      afterSubmit$: (image) => of({ image }),
      observer: ({ image }) => this.stored.set(image),
    });
  }
}
