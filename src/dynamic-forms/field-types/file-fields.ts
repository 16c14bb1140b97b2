import { MimeTypeGroup } from '@core/files/mime-type';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import { createCommonControlInputs } from './create-common-control-inputs';
import type { FieldControlMapper } from './field-control';
import { createRequiredValidators } from './field-validators';

export const imageDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: FileUploadControlShellComponent,
    componentStaticInputs: {
      ...createCommonControlInputs(field),
      useImageEndpoint: true,
      allowedMimeTypes: [MimeTypeGroup.image],
      showFileList: true,
      allowRemove: true,
    },
  },
  validators: createRequiredValidators(field),
});

export const fileDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: FileUploadControlShellComponent,
    componentStaticInputs: {
      ...createCommonControlInputs(field),
      fileType: field.options?.type,
      showFileList: true,
      allowRemove: true,
    },
  },
  validators: createRequiredValidators(field),
});
