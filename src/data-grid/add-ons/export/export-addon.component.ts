/*
 * Turns a click into a downloaded file with the data of the grid's current query. createFile
 * supplies the link in one of two ways: through a form in which the export handler is selected, or
 * through the configured exportFunction once the user has confirmed. exportData passes the link to
 * the download service, and an error from either stage ends in the same handler.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { switchMap, take } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ConfirmService } from '@core/platform/confirm.service';
import { FileDownloadService } from '@core/platform/file-download.service';
import type { AddonWithConfiguration } from '@data-grid/add-ons/base/addon-with-configuration';
import { AddonTriggerComponent } from '@data-grid/add-ons/base/addon-trigger.component';
import { BaseDataGridAddonComponent } from '@data-grid/add-ons/base/base-data-grid-addon.component';
import { DataViewsModalFormsModule } from '@data-grid/export/data-views-modal-forms.module';
import {
  type DataViewExportFunction,
  DataViewsModalFormsService,
} from '@data-grid/export/data-views-modal-forms.service';
import { DataViewExportFormat } from '@data-grid/views/data-view-export-format';
import type { DataViewExportHandlersOptions } from '@data-grid/views/data-view-export-handlers-options';

export interface ExportAddonConfiguration {
  dataViewExportHandlersOptions: DataViewExportHandlersOptions;
  /** Writes a table by itself, without a choice of handlers. */
  exportFunction?: DataViewExportFunction;
}

/** Downloads the rows of a grid's query. */
@Component({
  selector: 'qor-export-addon',
  imports: [AddonTriggerComponent, DataViewsModalFormsModule, TranslocoPipe],
  template: `
    <qor-addon-trigger
      icon="cloud-download-alt"
      [label]="'shared/actions.export.val' | transloco"
      (click)="exportData()"
    />
  `,
})
export class ExportAddonComponent extends BaseDataGridAddonComponent<ExportAddonConfiguration> {
  private readonly destroyRef = inject(DestroyRef);
  private readonly confirmService = inject(ConfirmService);
  private readonly dataViewsModalFormsService = inject(DataViewsModalFormsService);
  private readonly fileDownload = inject(FileDownloadService);
  private readonly tellFailure = tellsFailures();

  /**
   * A plain field is enough, because it is read on a click and the template does not depend on it.
   */
  private configuration?: ExportAddonConfiguration;

  static withConfiguration(configuration: ExportAddonConfiguration): AddonWithConfiguration<ExportAddonConfiguration> {
    return { type: ExportAddonComponent, configuration };
  }

  override acceptConfiguration(configuration: ExportAddonConfiguration): void {
    this.configuration = configuration;
  }

  protected exportData(): void {
    // A click that comes before the configuration has no effect.
    if (!this.configuration) return;
    // take(1) allows one link for each click. It stands before switchMap so that it limits the
    // links and does not cut the download short; takeUntilDestroyed stands last so that destroying
    // the component also unsubscribes from the download.
    this.createFile(this.configuration)
      .pipe(
        take(1),
        switchMap((url) => this.fileDownload.downloadFromLink(url)),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe({ error: this.tellFailure });
  }

  private createFile({ dataViewExportHandlersOptions, exportFunction }: ExportAddonConfiguration) {
    // Read at the click, so the export follows the query as it is then, not as it was when the
    // add-on was set up.
    const options = this.options();
    if (!exportFunction) {
      return this.dataViewsModalFormsService.openSelectExportHandlerForm({
        dataViewExportHandlersOptions,
        dataGridOptions: options,
      });
    }
    // This way leaves no choice of format: the same constant goes into the text of the question
    // and into the call, and a change has to cover both. switchMap holds exportFunction back until
    // the confirmation emits.
    return this.confirmService
      .confirmWithSingleButton({
        message: 'modules.data_views/actions.export_data.title',
        description: 'modules.data_views/hints.export_warning.val',
        confirmMessage: 'modules.data_views/actions.export_data.val',
        translationVariables: { type: DataViewExportFormat.xlsx.toUpperCase() },
      })
      .pipe(
        switchMap(() =>
          exportFunction({
            dataViewExportHandlersOptions,
            options,
            fileType: DataViewExportFormat.xlsx,
            exportType: 'general',
          }),
        ),
      );
  }
}
