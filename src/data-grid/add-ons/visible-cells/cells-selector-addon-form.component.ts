import { Component, computed, input, signal } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { sortBy } from '@core/lib/sort-by';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { type RowOrder, TableComponent } from '@data-grid/table/table.component';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormValidators } from '@forms/validation/form-validators';
import { minLengthValidator } from '@forms/validation/min-length-validator';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { IconButtonComponent } from '@kit/icon-button/icon-button.component';
import { IssueIconComponent } from '@kit/issue-icon/issue-icon.component';
import { LimitedTagsComponent } from '@kit/limited-tags/limited-tags.component';
import { keepOrder } from './keep-order';
import type { SelectableCell } from './selectable-cell';

export interface VisibleCellsChoice {
  /** In the order of the columns. */
  visibleCellsIds: string[];
}

/** Columns are chosen from a list and put in order by dragging; on a phone, by the order of choosing. */
@Component({
  selector: 'qor-cells-selector-addon-form',
  imports: [
    AlertComponent,
    FormsUiModule,
    IconButtonComponent,
    IssueIconComponent,
    LimitedTagsComponent,
    SelectControlShellComponent,
    TableBodyDirective,
    TableComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-select-control
        formControlName="visibleCellsIds"
        mode="multiple"
        [label]="'shared.data_grid/labels.select_visible_cols.val' | transloco"
        [labelOnTop]="true"
        [maxVisibleMultipleOptionsCount]="0"
        [maxVisibleMultipleOptionsPlaceholderText]="
          'shared.data_grid/labels.selected_cols_count.val' | transloco: { count: chosenIds().length }
        "
        [options]="options()"
      />
      <qor-table
        [data]="visibleCells()"
        [headCells]="headCells"
        [isRowsOrderingEnabled]="true"
        (rowsOrderChange)="handleRowsOrderChange($event)"
      >
        <ng-template let-cell qorTableBody [typeDef]="cellType">
          <td>
            <div class="cell">
              <span>{{ cell.name }}</span>
              <qor-issue-icon [issue]="cell.issue ?? null" />
              <qor-limited-tags [items]="tagNames(cell)" />
              <qor-icon-button
                qorAtom="danger"
                iconName="remove-circle"
                size="16px"
                [attr.aria-label]="('shared/actions.remove.val' | transloco) + ': ' + cell.name"
                (click)="handleRemoveCell(cell.id)"
              />
            </div>
          </td>
        </ng-template>
      </qor-table>
      @if (issueCellNames(); as names) {
        <qor-alert
          qorAtom="danger"
          [content]="'shared.data_grid/hints.some_cells_have_error.desc' | transloco: { issue_cell_names: names }"
          [heading]="'shared.data_grid/hints.some_cells_have_error.title' | transloco"
        />
      }
    </form>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--qor-space-4);
    }

    qor-table {
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      overflow: clip;
    }

    .cell {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
      width: 100%;
    }

    span {
      flex: 1;
    }

    qor-icon-button:not(:active) {
      --background: none;
    }
  `,
})
export class CellsSelectorAddonFormComponent extends BaseFormComponent<VisibleCellsChoice> {
  readonly availableCells = input<readonly SelectableCell[]>([]);

  readonly form = this.formBuilder.nonNullable.group({
    visibleCellsIds: [[] as string[], FormValidators.valueValidators(minLengthValidator(1))],
  });

  protected readonly cellType!: SelectableCell;
  /** Without titles: they would say what stands above. */
  protected readonly headCells: readonly TableHeadCell[] = [{ isFullWidth: true }];
  protected readonly chosenIds = signal<readonly string[]>([]);
  protected readonly visibleCells = computed(() =>
    this.chosenIds().flatMap((id) => this.availableCells().find((cell) => cell.id === id) ?? []),
  );
  protected readonly issueCellNames = computed(() =>
    this.visibleCells()
      .filter(({ issue }) => issue)
      .map(({ name }) => name)
      .join(', '),
  );
  protected readonly options = computed(() =>
    this.availableCells()
      .filter(({ issue }) => !issue)
      .map((cell) => ({ value: cell.id, label: [cell.name, ...tagNames(cell)].join(' · '), originalValue: cell })),
  );
  protected readonly tagNames = tagNames;

  constructor() {
    super();
    const control = this.form.controls.visibleCellsIds;
    // The select answers in the order of its options.
    control.valueChanges.pipe(takeUntilDestroyed()).subscribe((ids) => {
      const ordered = keepOrder(this.chosenIds(), ids);
      this.chosenIds.set(ordered);
      control.setValue(ordered, { emitEvent: false });
    });
  }

  setDefaults({ visibleCellsIds }: VisibleCellsChoice): void {
    this.choose(visibleCellsIds);
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid && !this.issueCellNames()) this.emitValue(this.form.getRawValue());
  }

  protected handleRowsOrderChange(rows: readonly RowOrder[]): void {
    this.choose(
      sortBy([...rows])
        .asc(({ order }) => order)
        .map(({ id }) => String(id)),
    );
    this.form.markAsTouched();
  }

  protected handleRemoveCell(removedId: string): void {
    this.choose(this.chosenIds().filter((id) => id !== removedId));
    this.form.markAsTouched();
  }

  private choose(ids: readonly string[]): void {
    this.chosenIds.set(ids);
    this.form.controls.visibleCellsIds.setValue([...ids]);
  }
}

function tagNames({ tags = [] }: SelectableCell): string[] {
  return tags.map(({ name }) => name);
}
