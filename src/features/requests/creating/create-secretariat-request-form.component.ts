import { Component, computed, effect, inject, input, linkedSignal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { FileRelationType } from '@core/files/file-relation-type';
import { FileSize } from '@core/files/file-size';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withSort, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import type {
  StoredFileEvent,
  UploadedFileEvent,
} from '@forms/controls/file-upload/versatile-file-upload-control.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent, type ParseApiValidationErrorsOptions } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SecretariatRequestCategoriesApiService } from '../api/secretariat-request-categories-api.service';
import { SecretariatRequestsApiModule } from '../api/secretariat-requests-api.module';
import { SecretariatRequest } from '../records/secretariat-request';
import type { SecretariatRequestCategory } from '../records/secretariat-request-category';
import { CustomSecretariatRequestFields } from '../records/secretariat-request-payloads';
import type { NewSecretariatRequest } from './new-secretariat-request';

interface NewAttachment {
  file_id: number;
  name: string;
  filename: string;
}

const ACTIVE_BY_NAME = createDataGridOptions(
  withFilter('is_active', FilterOperator.EQUAL, true),
  withSort('label', 'ascend'),
  withoutPagination,
);

/** Asks something of the club's office. */
@Component({
  selector: 'qor-create-secretariat-request-form',
  imports: [
    FileUploadControlShellComponent,
    FormsUiModule,
    HintComponent,
    LoadedComponent,
    SecretariatRequestsApiModule,
    SelectControlShellComponent,
    TextControlShellComponent,
    TextareaControlComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-loaded [of]="categories">
        @if (options().length > 1) {
          <qor-select-control
            formControlName="category_id"
            [helpText]="selectedCategory()?.description"
            [label]="'modules.secretariat_requests/labels.secretariat_request_category.val' | transloco"
            [labelOnTop]="true"
            [options]="options()"
          />
        }
      </qor-loaded>
      <ng-container formGroupName="payload">
        <qor-text-control
          formControlName="subject"
          [label]="'modules.secretariat_requests/labels.subject.val' | transloco"
          [labelOnTop]="true"
        />
        <qor-textarea-control
          formControlName="content"
          [label]="'modules.secretariat_requests/labels.text_content.val' | transloco"
          [labelOnTop]="true"
        />
      </ng-container>
      @if (showRequiredAttachmentWarningIfNecessary() && selectedCategory()?.hasRequiredAttachments) {
        <qor-hint [text]="'modules.secretariat_requests/hints.attachment_required.val' | transloco" />
      }
      @if (hasOfferedUpload()) {
        <!-- It stays while another category is chosen, with the files that were added before. -->
        <qor-file-upload-control
          [allowMultiple]="true"
          [allowRemove]="true"
          [class.away]="!takesAttachments()"
          [fileType]="fileType"
          [form]="this"
          [maxFileSize]="maxFileSize"
          [showFileList]="true"
          (fileDelete)="removeAttachment($event)"
          (fileUpload)="addAttachment($event)"
        />
      }
      <qor-form-errors />
    </form>
  `,
  styles: `
    qor-loaded:empty,
    .away {
      display: none;
    }
  `,
})
export class CreateSecretariatRequestFormComponent extends BaseFormComponent<NewSecretariatRequest> {
  private readonly api = inject(SecretariatRequestCategoriesApiService);
  /** Somebody has sent the form before the categories were there. */
  private isWaiting = false;

  readonly showRequiredAttachmentWarningIfNecessary = input(false);

  /** What is disabled isn't checked: a category, as long as there is nothing to choose. */
  readonly form = this.formBuilder.group({
    member_id: this.formBuilder.control<number | null>({ value: null, disabled: true }, Validators.required),
    category_id: this.formBuilder.control<number | null>({ value: null, disabled: true }, Validators.required),
    attachments: this.formBuilder.nonNullable.control<readonly NewAttachment[]>([]),
    payload: this.formBuilder.group({
      subject: [null as string | null, [Validators.required, Validators.maxLength(50)]],
      content: [null as string | null, [Validators.required, Validators.maxLength(1000)]],
    }),
  });
  override readonly validatorFieldsMap = { data: 'payload' };

  protected readonly fileType = FileRelationType.secretariatRequestAttachment;
  protected readonly maxFileSize = FileSize._10MB;

  protected readonly categories = keepLoaded({
    load: (request) => this.api.getAll({ ...request, options: ACTIVE_BY_NAME }),
  });
  protected readonly options = computed(() =>
    (this.categories.value() ?? []).map((category) => ({
      label: category.label ?? '',
      value: category.id,
      originalValue: category,
    })),
  );

  private readonly categoryId = toSignal(this.form.controls.category_id.valueChanges);
  protected readonly selectedCategory = computed(() =>
    this.categories.value()?.find(({ id }) => id === this.categoryId()),
  );
  protected readonly takesAttachments = computed(() => !!this.selectedCategory()?.hasEnabledAttachments);
  protected readonly hasOfferedUpload = linkedSignal<boolean, boolean>({
    source: this.takesAttachments,
    computation: (takesAttachments, previous) => takesAttachments || !!previous?.value,
  });

  constructor() {
    super();
    effect(() => {
      const categories = this.categories.value();
      if (categories) untracked(() => this.offer(categories));
      else if (this.categories.hasFailed()) this.isWaiting = false;
    });
  }

  setDefaults({ secretariatRequest }: Partial<NewSecretariatRequest>): void {
    if (secretariatRequest?.member_id) this.form.patchValue({ member_id: secretariatRequest.member_id });
  }

  submitForm(): void {
    this.validateForm();
    this.isWaiting = this.categories.isLoading();
    if (!this.form.valid || this.isWaiting) return;
    const { member_id, category_id, attachments, payload } = this.form.getRawValue();
    this.emitValue({
      secretariatRequest: new SecretariatRequest({
        member_id: member_id || undefined,
        category_id,
        attachments: this.takesAttachments() ? attachments : [],
      }),
      payload: new CustomSecretariatRequestFields(payload),
    });
  }

  /** Since the categories were read the office may have put one away. */
  override parseApiValidationErrors(options: ParseApiValidationErrorsOptions): void {
    super.parseApiValidationErrors(options);
    if (options.invalidFields?.some(({ fieldPath }) => fieldPath === 'category_id')) this.categories.reload();
  }

  /** Uploads end in any order. */
  protected addAttachment({ fileId: file_id, file: { name } }: UploadedFileEvent): void {
    const { attachments } = this.form.controls;
    attachments.setValue([...attachments.value, { file_id, name, filename: name }]);
  }

  protected removeAttachment({ fileId }: StoredFileEvent): void {
    const { attachments } = this.form.controls;
    attachments.setValue(attachments.value.filter(({ file_id }) => file_id !== fileId));
  }

  /** Only where there is a choice the member has to make it. */
  private offer(categories: readonly SecretariatRequestCategory[]): void {
    const { category_id } = this.form.controls;
    if (categories.length === 1) category_id.setValue(categories[0].id);
    else if (!categories.some(({ id }) => id === category_id.value)) category_id.setValue(null);
    if (categories.length > 1) category_id.enable();
    if (this.isWaiting) this.submitForm();
  }
}
