/*
 * Provides the service that opens the export dialog, and imports the data views API module beside
 * it.
 */
import { NgModule } from '@angular/core';
import { DataViewsApiModule } from '@data-grid/views/api/data-views-api.module';
import { DataViewsModalFormsService } from './data-views-modal-forms.service';

@NgModule({ imports: [DataViewsApiModule], providers: [DataViewsModalFormsService] })
export class DataViewsModalFormsModule {}
