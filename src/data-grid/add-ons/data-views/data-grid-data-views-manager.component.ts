import { Component, ErrorHandler, inject, input, output, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, Subject, catchError, finalize, map, startWith, switchMap, take } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { ConfirmService } from '@core/platform/confirm.service';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import type { TableRowAction } from '@data-grid/table/table-row-action';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { TableComponent } from '@data-grid/table/table.component';
import type { DataView } from '@data-grid/views/records/data-view';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { DataGridDataViewFormComponent } from './data-grid-data-view-form.component';
import { SavedViewsService } from './saved-views.service';

/** The saved views of one kind of grid, to rename and delete. */
@Component({
  selector: 'qor-data-grid-data-views-manager',
  imports: [TableBodyDirective, TableComponent],
  template: `
    <qor-table [actions]="actions" [data]="views()" [headCells]="headCells" [isLoading]="dataLoading()">
      <ng-template let-view qorTableBody [typeDef]="viewDef">
        <td>{{ view.name }}</td>
      </ng-template>
    </qor-table>
  `,
})
export class DataGridDataViewsManagerComponent {
  private readonly savedViews = inject(SavedViewsService);
  private readonly modalForms = inject(ModalFormService);
  private readonly confirmService = inject(ConfirmService);
  private readonly translations = inject(TranslocoService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly tellFailure = tellsFailures();
  private readonly changed$ = new Subject<void>();

  readonly viewType = input.required<string>();
  readonly dataViewsChange = output();

  protected readonly viewDef!: DataView;
  protected readonly headCells: readonly TableHeadCell[] = [{ title: 'shared/labels.name.val', isFullWidth: true }];
  protected readonly actions: readonly TableRowAction<DataView>[] = [
    { title: 'shared/actions.update.val', action: (view) => this.rename(view) },
    { title: 'shared/actions.delete.val', isDanger: true, action: (view) => this.delete(view) },
  ];

  protected readonly dataLoading = signal(false);
  protected readonly views = toSignal(
    toObservable(this.viewType).pipe(
      switchMap((type) =>
        this.changed$.pipe(
          startWith(null),
          map(() => type),
        ),
      ),
      switchMap((type) => this.load(type)),
    ),
  );

  private rename(view: DataView): void {
    this.modalForms.create<DataView, DataView | null>({
      modalTitle$: this.translations.selectTranslate('shared/actions.create.val'),
      formComponent: { standaloneComponent: DataGridDataViewFormComponent },
      defaults: view,
      afterSubmit$: (renamed) => this.savedViews.rename(renamed),
      observer: () => this.handleChange(),
    });
  }

  private delete(view: DataView): void {
    this.confirmService
      .confirm({ message: 'shared/actions.delete.desc', entityName: view.name })
      .pipe(switchMap(() => this.savedViews.delete(view)))
      .subscribe({
        next: () => this.handleChange(),
        error: this.tellFailure,
      });
  }

  private handleChange(): void {
    this.changed$.next();
    this.dataViewsChange.emit();
  }

  private load(type: string): Observable<DataView[]> {
    this.dataLoading.set(true);
    return this.savedViews.getAll(type).pipe(
      take(1),
      catchError((error: unknown) => {
        this.errorHandler.handleError(error);
        return EMPTY;
      }),
      finalize(() => this.dataLoading.set(false)),
    );
  }
}
