import { Component, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns, withSort } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { DocumentsApiModule } from '../api/documents-api.module';
import { DocumentsApiService } from '../api/documents-api.service';
import type { Document } from '../records/document';

const onlyNames = withOnlyColumns(['id', 'name']);

/** Chooses documents of the club by name; the value is an id, or a list of them. */
@Component({
  selector: 'qor-document-id-control',
  imports: [DocumentsApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(DocumentIdControlComponent)],
})
export class DocumentIdControlComponent extends BaseFulltextSelectControl<Document, number> {
  private readonly documentsApiService = inject(DocumentsApiService);

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<Document>> {
    onlyNames(query);
    return this.documentsApiService.getAllWithMeta(query);
  }

  override mapItemToOption({ id, name }: Document): SelectControlOption<number> {
    return { value: id, label: name ?? '' };
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(withSort('name', 'ascend'), onlyNames);
  }
}
