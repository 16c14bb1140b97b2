import { Component, Input, type OnInit, type TemplateRef, inject, signal, viewChild } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { TranslocoPipe } from '@jsverse/transloco';
import { type ImageCroppedEvent, ImageCropperComponent } from 'ngx-image-cropper';
import { BehaviorSubject, EMPTY, filter, finalize, switchMap, take, takeUntil } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { ImagesApiService } from '@core/files/api/images-api.service';
import { FileRelationType } from '@core/files/file-relation-type';
import { FileSize } from '@core/files/file-size';
import { MimeType } from '@core/files/mime-type';
import type { ImageRecord } from '@core/files/records/image-record';
import type { IconName } from '@core/graphics/icon-name';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import type { ModalForm } from '@forms/modal-form/modal-form';
import { ModalFormFooterComponent } from '@forms/modal-form/modal-form-footer.component';
import { AlertComponent } from '@kit/alert/alert.component';
import { ButtonComponent } from '@kit/button/button.component';
import { ClickableIconComponent } from '@kit/clickable-icon/clickable-icon.component';
import { HintComponent } from '@kit/hint/hint.component';
import { IconComponent } from '@kit/icon/icon.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { cropRatio, isCropSizeRight } from './crop-size';

/** In degrees, clockwise, and as the photo is seen after that. */
interface Transformation {
  rotate: number;
  flipH?: boolean;
  flipV?: boolean;
}

const AS_TAKEN: Transformation = { rotate: 0 };

/** A photo that the user chooses, turns and crops. Its value is the stored picture, or null to remove the current one. */
@Component({
  selector: 'qor-image-cropper-form',
  imports: [
    AlertComponent,
    ButtonComponent,
    ClickableIconComponent,
    FileUploadControlShellComponent,
    HintComponent,
    IconComponent,
    ImageCropperComponent,
    ModalFormFooterComponent,
    NgTemplateOutlet,
    TooltipDirective,
    TranslocoPipe,
  ],
  template: `
    <div class="picker" [hidden]="image()">
      @if (hintText) {
        <qor-hint [text]="hintText" />
      }
      <qor-file-upload-control
        [customUploadRequest]="handlePickedFile"
        [fileType]="fileType"
        [maxFileSize]="maxFileSize"
      />
      @if (isDeleteAvailable) {
        <qor-button color="danger" fill="link" (click)="emitValue(null)">
          <span class="deletion">
            <qor-icon icon="recycling-trash-bin" width="16px" />
            {{ 'modules.files/actions.delete_current_image.val' | transloco }}
          </span>
        </qor-button>
      }
    </div>
    @if (image(); as image) {
      <div class="tools" role="toolbar" [attr.aria-label]="'shared/actions.upload_photo.val' | transloco">
        @for (tool of tools; track tool.icon) {
          <qor-clickable-icon
            [aria-label]="tool.name | transloco"
            [icon]="tool.icon"
            [qorTooltip]="tool.name | transloco"
            (clickableIconClick)="tool.run()"
          />
        }
      </div>
      <image-cropper
        output="blob"
        [aspectRatio]="computedAspectRatio ?? 1"
        [canvasRotation]="transform().rotate / 90"
        [containWithinAspectRatio]="false"
        [format]="image.type === jpeg ? 'jpeg' : 'png'"
        [imageFile]="image"
        [maintainAspectRatio]="hasAspectRatio && !!computedAspectRatio"
        [roundCropper]="isCircle"
        [transform]="{ flipH: transform().flipH, flipV: transform().flipV }"
        (imageCropped)="imageCropped($event)"
        (imageLoaded)="hasLoadError.set(false)"
        (loadImageFailed)="loadImageFailed()"
        (startCropImage)="startCrop()"
      />
      <ng-container *ngTemplateOutlet="additionalContentTpl ?? null" />
    }
    @if (hasLoadError()) {
      <qor-alert qorAtom="danger" [content]="'modules.files/errors.labels.bad_image_type.val' | transloco" />
    }
    @if (hasSizeError() && image()) {
      <qor-alert qorAtom="warning" [content]="'modules.files/hints.resize_lower_quality.val' | transloco" />
    }
    <qor-modal-form-footer>
      @if (isBrowser) {
        <qor-button color="systemContrast" fill="transparent" (click)="closeForm()">{{
          'shared/actions.cancel.val' | transloco
        }}</qor-button>
      }
      @if (image()) {
        <qor-button
          [color]="isBrowser ? 'systemContrast' : 'club'"
          [isLoading]="isSubmitting()"
          (click)="submitForm()"
          >{{ 'shared/actions.save.val' | transloco }}</qor-button
        >
      }
    </qor-modal-form-footer>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-4);
      margin: var(--qor-space-4);
    }

    .picker {
      display: grid;
      gap: var(--qor-space-4);

      &[hidden] {
        display: none;
      }
    }

    .deletion {
      display: flex;
      gap: var(--qor-space-2);
      align-items: center;
    }

    .tools {
      --icon-size: 44px;

      display: flex;
      flex-wrap: wrap;
      gap: var(--qor-space-1);
      justify-content: center;
    }

    image-cropper {
      --cropper-outline-color: transparent;
      --cropper-overlay-color: transparent;

      max-height: 400px;
      padding: 0;
      border-radius: var(--qor-radius-m);
    }
  `,
})
export class ImageCropperFormComponent
  extends BaseFormComponent<ImageRecord | null>
  implements OnInit, ModalForm<ImageRecord | null>
{
  private readonly imagesApi = inject(ImagesApiService);
  private readonly tellFailure = tellsFailures();
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });
  private readonly picker = viewChild.required(FileUploadControlShellComponent);
  private readonly cropper = viewChild(ImageCropperComponent);

  /** Undefined while it is being made: to turn a large photo takes an old phone seconds. */
  private readonly croppedImage$ = new BehaviorSubject<Blob | null | undefined>(null);
  private isTurning = false;

  /** In pixels of the photo. Smaller and larger crops bring a warning; both sizes together give the shape. */
  @Input() minWidth?: number | null;
  @Input() minHeight?: number | null;
  @Input() maxWidth?: number | null;
  @Input() maxHeight?: number | null;
  @Input() hasAspectRatio = false;
  @Input() isCircle = false;
  /** There is a picture already, which can also be removed. */
  @Input() isDeleteAvailable = false;
  @Input() hintText?: string | null;
  /** Shown under the photo. */
  @Input() additionalContentTpl?: TemplateRef<unknown> | null;

  readonly form = this.formBuilder.group({});

  protected readonly fileType = FileRelationType.boardPostAttachment;
  protected readonly maxFileSize = 10 * FileSize._1MB;
  protected readonly jpeg = MimeType.jpg;
  protected readonly image = signal<File | null>(null);
  protected readonly transform = signal(AS_TAKEN);
  protected readonly hasLoadError = signal(false);
  protected readonly hasSizeError = signal(false);
  readonly isSubmitting = signal(false);
  protected computedAspectRatio?: number;

  protected readonly tools: readonly { icon: IconName; name: string; run: () => void }[] = [
    {
      icon: 'app-rotate-left',
      name: 'modules.images/cropper.actions.rotate_left.val',
      run: () => this.rotate(-90),
    },
    {
      icon: 'app-rotate-right',
      name: 'modules.images/cropper.actions.rotate_right.val',
      run: () => this.rotate(90),
    },
    {
      icon: 'app-flip-horizontally',
      name: 'modules.images/cropper.actions.flip_horizontal.val',
      run: () => this.transform.update((current) => ({ ...current, flipH: !current.flipH })),
    },
    {
      icon: 'app-flip-vertically',
      name: 'modules.images/cropper.actions.flip_vertical.val',
      run: () => this.transform.update((current) => ({ ...current, flipV: !current.flipV })),
    },
    { icon: 'app-reset-photo', name: 'shared/actions.reset.val', run: () => this.resetImageTransformation() },
    {
      icon: 'app-upload',
      name: 'modules.images/cropper.actions.re_upload.val',
      run: () => this.picker().focus(),
    },
  ];

  /** The picker hands the file over instead of uploading it: only the crop is stored. */
  protected readonly handlePickedFile = (file: File): void => {
    this.reset();
    this.image.set(file);
    this.croppedImage$.next(undefined);
  };

  ngOnInit(): void {
    if (this.hasAspectRatio) this.computedAspectRatio = cropRatio(this);
  }

  /** Without another choice, the user has come for a new photo. */
  afterDialogOpen(): void {
    if (!this.isDeleteAvailable) this.picker().focus();
  }

  submitForm(): void {
    if (this.isSubmitting() || !this.image()) return;
    this.isSubmitting.set(true);
    this.croppedImage$
      .pipe(
        filter((croppedImage) => croppedImage !== undefined),
        take(1),
        takeUntil(this.destroy$),
        switchMap((croppedImage) =>
          croppedImage ? this.imagesApi.uploadImage(croppedImage, [SkipInterceptorHeader.statusCode]) : EMPTY,
        ),
        finalize(() => this.isSubmitting.set(false)),
      )
      .subscribe({ next: (image) => this.emitValue(image), error: this.tellFailure });
  }

  protected closeForm(): void {
    this.dialog?.close();
  }

  protected imageCropped({ blob, imagePosition }: ImageCroppedEvent): void {
    // One that was begun before the photo was turned is out of date.
    if (!this.isTurning) this.croppedImage$.next(blob ?? null);
    this.hasSizeError.set(!isCropSizeRight(imagePosition, this));
  }

  protected startCrop(): void {
    this.isTurning = false;
    this.croppedImage$.next(undefined);
  }

  protected loadImageFailed(): void {
    this.hasLoadError.set(true);
    this.reset();
  }

  private reset(): void {
    this.image.set(null);
    this.isTurning = false;
    this.croppedImage$.next(null);
    this.transform.set(AS_TAKEN);
    this.hasSizeError.set(false);
  }

  private resetImageTransformation(): void {
    this.transform.set(AS_TAKEN);
    this.cropper()?.resetCropperPosition();
  }

  /** A quarter turn makes of a photo that is upside down one that is the wrong way round. */
  private rotate(degrees: number): void {
    this.isTurning = true;
    this.croppedImage$.next(undefined);
    this.transform.update(({ rotate, flipH, flipV }) => ({ rotate: rotate + degrees, flipH: flipV, flipV: flipH }));
  }
}
