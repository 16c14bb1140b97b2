import { NgModule } from '@angular/core';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { ImagesApiModule } from '@core/files/api/images-api.module';
import { UploadApiModule } from '@core/files/api/upload-api.module';
import { FileStorageService } from './file-storage.service';

/** What the control needs of the gateway; it comes with the control's code. */
@NgModule({ imports: [FilesApiModule, ImagesApiModule, UploadApiModule], providers: [FileStorageService] })
export class FileUploadControlModule {}
