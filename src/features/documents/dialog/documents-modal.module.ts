import { NgModule } from '@angular/core';
import { DocumentsModalService } from './documents-modal.service';

@NgModule({ providers: [DocumentsModalService] })
export class DocumentsModalModule {}
