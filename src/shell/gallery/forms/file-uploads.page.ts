/*
 * Shows the file upload control in two setups: a list of several attachments and a single picture
 * sent through the image endpoint. The states component hands a form control to each template,
 * which binds it to the upload.
 */
import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FileRelationType } from '@core/files/file-relation-type';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import { ControlStatesComponent } from './control-states.component';

/**
 * The filled value follows the mode: with allowMultiple it is an array of file ids, without it a
 * single id such as 2.
 */
@Component({
  selector: 'qor-gallery-file-uploads',
  imports: [ControlStatesComponent, FileUploadControlShellComponent, ReactiveFormsModule],
  template: `
    <qor-gallery-control-states heading="Several files" [filled]="[1001, 1011, 1012]">
      <ng-template let-control>
        <qor-file-upload-control
          label="Attachments"
          [allowMultiple]="true"
          [allowRemove]="true"
          [fileType]="attachment"
          [showFileList]="true"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="One picture" [filled]="2">
      <ng-template let-control>
        <qor-file-upload-control
          addOnAfter="max. 10 MB"
          helpText="It stands above the description."
          title="Upload picture"
          [allowRemove]="true"
          [showFileList]="true"
          [useImageEndpoint]="true"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class FileUploadsPage {
  /**
   * Templates reach only members of their class, so the enum value is held here for the fileType
   * binding.
   */
  protected readonly attachment = FileRelationType.secretariatRequestAttachment;
}
