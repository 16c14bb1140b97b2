import { Component, inject } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { sortBy } from '@core/lib/sort-by';
import type { AddonWithConfiguration } from '@data-grid/add-ons/base/addon-with-configuration';
import { AddonTriggerComponent } from '@data-grid/add-ons/base/addon-trigger.component';
import { BaseDataGridAddonComponent } from '@data-grid/add-ons/base/base-data-grid-addon.component';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { CellsSelectorAddonFormComponent, type VisibleCellsChoice } from './cells-selector-addon-form.component';
import type { SelectableCell } from './selectable-cell';

export interface CellsSelectorAddonConfiguration {
  allAvailableCells: readonly SelectableCell[];
}

/** Chooses the columns of a grid. */
@Component({
  selector: 'qor-cells-selector-addon',
  imports: [AddonTriggerComponent, TranslocoPipe],
  template: `
    <qor-addon-trigger
      icon="layout-array"
      [label]="'shared.data_grid/labels.visible_cols.val' | transloco"
      (click)="openCellsSelector()"
    />
  `,
})
export class CellsSelectorAddonComponent extends BaseDataGridAddonComponent<CellsSelectorAddonConfiguration> {
  private readonly modalForms = inject(ModalFormService);
  private readonly translations = inject(TranslocoService);

  private allCells: readonly SelectableCell[] = [];

  static withConfiguration(
    configuration: CellsSelectorAddonConfiguration,
  ): AddonWithConfiguration<CellsSelectorAddonConfiguration> {
    return { type: CellsSelectorAddonComponent, configuration };
  }

  override acceptConfiguration({ allAvailableCells }: CellsSelectorAddonConfiguration): void {
    this.allCells = allAvailableCells;
  }

  protected openCellsSelector(): void {
    this.modalForms.create<VisibleCellsChoice, VisibleCellsChoice>({
      modalTitle$: this.translations.selectTranslate('shared.data_grid/labels.visible_cols.val'),
      formComponent: { standaloneComponent: CellsSelectorAddonFormComponent },
      formComponentParams: { availableCells: sortBy([...this.allCells]).asc(({ name }) => name) },
      defaults: { visibleCellsIds: this.options()?.visibleCells ?? [] },
      afterSubmit$: (choice) => of(choice),
      observer: ({ visibleCellsIds }) => this.showCells(visibleCellsIds),
    });
  }

  private showCells(ids: string[]): void {
    const options = this.options();
    if (!options) return;
    options.visibleCells = ids;
    this.emitOptionsChanges();
  }
}
