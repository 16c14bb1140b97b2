import { NgModule } from '@angular/core';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { FilesPreviewService } from './files-preview.service';

@NgModule({ imports: [FilesApiModule], providers: [FilesPreviewService] })
export class FilesPreviewModule {}
