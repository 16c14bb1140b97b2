import { NgModule } from '@angular/core';
import { UploadApiService } from './upload-api.service';

@NgModule({ providers: [UploadApiService] })
export class UploadApiModule {}
