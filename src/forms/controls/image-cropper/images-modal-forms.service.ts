import { Injectable, type TemplateRef, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, from } from 'rxjs';
import type { ImageRecord } from '@core/files/records/image-record';
import { whileOnSamePage } from '@core/pages/while-on-same-page';
import type { ModalFormOptions } from '@forms/modal-form/modal-form-options';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import type { CropLimits } from './crop-size';

/** Inputs of the cropper, which is loaded only when it is opened. */
export interface ImageCropperParams extends CropLimits {
  hasAspectRatio?: boolean;
  isCircle?: boolean;
  isDeleteAvailable?: boolean;
  hintText?: string;
  additionalContentTpl?: TemplateRef<unknown>;
}

/** The caller gets the stored picture, or null when the current one is to be removed. */
export interface ImageCropperOptions<Result> extends Pick<
  ModalFormOptions<ImageRecord | null, Result>,
  'afterSubmit$' | 'modalTitle$' | 'observer'
> {
  formComponentParams?: ImageCropperParams;
}

/** Lets the user choose a photo and the part of it to keep. */
@Injectable()
export class ImagesModalFormsService {
  private readonly modalForms = inject(ModalFormService);
  private readonly router = inject(Router);
  private readonly translations = inject(TranslocoService);

  openImageCropper<Result>(options: ImageCropperOptions<Result>, presentingElement?: HTMLElement): void {
    const form$ = from(loadForm()).pipe(whileOnSamePage(this.router));
    form$.subscribe((formComponent) =>
      this.modalForms.create({
        ...options,
        modalTitle$: options.modalTitle$ ?? this.uploadPhotoTitle(),
        formComponentParams: { ...options.formComponentParams },
        formComponent,
        presentingElement,
        useCustomLayout: true,
      }),
    );
  }

  private uploadPhotoTitle(): Observable<string> {
    return this.translations.selectTranslate('shared/actions.upload_photo.val');
  }
}

async function loadForm() {
  const [{ ImageCropperFormComponent }, { ImageCropperFormModule }] = await Promise.all([
    import('./image-cropper-form.component'),
    import('./image-cropper-form.module'),
  ]);
  return { component: ImageCropperFormComponent, module: ImageCropperFormModule };
}
