/*
 * Shows the saved views of the given type in a table, with row actions that rename or delete one.
 * Both actions go through SavedViewsService and end in handleChange, which has the table read
 * again and tells the opener of the dialog. The service is not provided here, so the component
 * needs an injector that has it, such as that of the add-on.
 */
import { Component, inject, input, output } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Subject, switchMap } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { ConfirmService } from '@core/platform/confirm.service';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import type { TableRowAction } from '@data-grid/table/table-row-action';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { TableComponent } from '@data-grid/table/table.component';
import type { DataView } from '@data-grid/views/records/data-view';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { DataGridDataViewFormComponent } from './data-grid-data-view-form.component';
import { SavedViewsService } from './saved-views.service';

/** The saved views of one kind of grid, to rename and delete. */
@Component({
  selector: 'qor-data-grid-data-views-manager',
  imports: [LoadedComponent, TableBodyDirective, TableComponent],
  template: `
    <qor-loaded [of]="views">
      @if (views.value(); as list) {
        <qor-table [actions]="actions" [data]="list" [headCells]="headCells">
          <ng-template let-view qorTableBody [typeDef]="viewDef">
            <td>{{ view.name }}</td>
          </ng-template>
        </qor-table>
      }
    </qor-loaded>
  `,
})
export class DataGridDataViewsManagerComponent {
  private readonly savedViews = inject(SavedViewsService);
  private readonly modalForms = inject(ModalFormService);
  private readonly confirmService = inject(ConfirmService);
  private readonly translations = inject(TranslocoService);
  private readonly tellFailure = tellsFailures();
  private readonly changed$ = new Subject<void>();

  readonly viewType = input.required<string>();
  readonly dataViewsChange = output();

  /**
   * Holds no value at runtime; it carries the type DataView to the row template, where view.name
   * is then checked.
   */
  protected readonly viewDef!: DataView;
  protected readonly headCells: readonly TableHeadCell[] = [{ title: 'shared/labels.name.val', isFullWidth: true }];
  protected readonly actions: readonly TableRowAction<DataView>[] = [
    { title: 'shared/actions.update.val', action: (view) => this.rename(view) },
    { title: 'shared/actions.delete.val', isDanger: true, action: (view) => this.delete(view) },
  ];

  protected readonly views = keepLoaded({
    params: this.viewType,
    // The request that is passed on here takes the place of QUIET_REQUEST, the default of getAll.
    load: (request, type) => this.savedViews.getAll(type, request),
    announced$: this.changed$,
  });

  private rename(view: DataView): void {
    this.modalForms.create<DataView, DataView | null>({
      modalTitle$: this.translations.selectTranslate('shared/actions.create.val'),
      formComponent: { standaloneComponent: DataGridDataViewFormComponent },
      defaults: view,
      // The view went into the form as its defaults, so the renamed one comes back with the same
      // id and the update meets the right record.
      afterSubmit$: (renamed) => this.savedViews.rename(renamed),
      // The result is not looked at: null, which stands for a view deleted elsewhere, needs the
      // same new reading as a successful rename.
      observer: () => this.handleChange(),
    });
  }

  private delete(view: DataView): void {
    this.confirmService
      .confirm({ message: 'shared/actions.delete.desc', entityName: view.name })
      .pipe(switchMap(() => this.savedViews.delete(view)))
      .subscribe({
        // A view that is already gone arrives here as null, because the service turns a 404 into a
        // value. Other errors go to tellFailure and leave the list as it is.
        next: () => this.handleChange(),
        error: this.tellFailure,
      });
  }

  private handleChange(): void {
    // Two listeners need to know: changed$ serves the table in this dialog, the output serves the
    // menu of the add-on behind it.
    this.changed$.next();
    this.dataViewsChange.emit();
  }
}
