import { NgModule } from '@angular/core';
import { DownloadsApiService } from './downloads-api.service';
import { FilesApiService } from './files-api.service';
import { PreviewApiService } from './preview-api.service';

@NgModule({ providers: [DownloadsApiService, FilesApiService, PreviewApiService] })
export class FilesApiModule {}
