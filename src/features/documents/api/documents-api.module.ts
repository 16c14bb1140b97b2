import { NgModule } from '@angular/core';
import { DocumentsApiService } from './documents-api.service';

@NgModule({ providers: [DocumentsApiService] })
export class DocumentsApiModule {}
