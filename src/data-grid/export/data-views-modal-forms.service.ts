/*
 * Opens a modal dialog in which the user picks an export handler and a file format, then runs the
 * export and passes on the address of the file. The choice comes from the form as one value;
 * `afterSubmit$` turns it into export arguments, with the grid's query cut down to what the
 * handler respects. A caller may bring its own export function.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import type { DataGridOptions } from '@core/query/data-grid-options';
import {
  type DataViewExportArguments,
  DataViewsExportsApiService,
} from '@data-grid/views/api/data-views-exports-api.service';
import type { DataViewExportHandlersOptions } from '@data-grid/views/data-view-export-handlers-options';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import type { ExportHandlerChoice } from './export-handler-choice';
import { SelectExportHandlerFormComponent } from './select-export-handler-form.component';
import { trimExportedQuery } from './trim-exported-query';

/** Exports what it is told to, and gives the address of the file. */
export type DataViewExportFunction = (exported: DataViewExportArguments) => Observable<string>;

export interface SelectExportHandlerFormOptions {
  exportFunction?: DataViewExportFunction;
  /**
   * Goes to the form, to find the handlers, and again to the export function; its
   * `additionalQueryModifiers` are applied to the query too.
   */
  dataViewExportHandlersOptions: DataViewExportHandlersOptions;
  /** The query of the grid. */
  dataGridOptions?: DataGridOptions | null;
}

@Injectable()
export class DataViewsModalFormsService {
  private readonly modalForms = inject(ModalFormService);
  private readonly exportsApi = inject(DataViewsExportsApiService);
  private readonly injector = inject(Injector);
  private readonly translations = inject(TranslocoService);

  /**
   * An arrow function, so it keeps `this` when it is passed around as a value.
   */
  readonly DEFAULT_EXPORT_FUNCTION: DataViewExportFunction = (exported) => this.exportsApi.exportDataView(exported);

  /** The file's address, or nothing when the dialog is closed before. */
  openSelectExportHandlerForm({
    exportFunction = this.DEFAULT_EXPORT_FUNCTION,
    dataViewExportHandlersOptions,
    dataGridOptions,
  }: SelectExportHandlerFormOptions): Observable<string> {
    return this.modalForms.create$<ExportHandlerChoice, string>({
      modalTitle$: this.translations.selectTranslate('modules.data_views/actions.export_data.title'),
      formComponent: { standaloneComponent: SelectExportHandlerFormComponent, parentInjector: this.injector },
      formComponentParams: { dataViewExportHandlersOptions },
      useCustomLayout: true,
      // A choice without a handler trims nothing off the query and leaves `exportType` undefined.
      afterSubmit$: ({ exportHandler, fileType }) =>
        exportFunction({
          dataViewExportHandlersOptions,
          options: trimExportedQuery(
            dataGridOptions,
            dataViewExportHandlersOptions.additionalQueryModifiers,
            exportHandler,
          ),
          fileType: fileType ?? '',
          exportType: exportHandler?.id,
        }),
    });
  }
}
