import {
  Component,
  type ComponentRef,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import type { DataGridFilterItem } from '@core/query/data-grid-filter-item';
import type { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { CONTROL_GROUP, type ControlGroup } from '@forms/controls/base/control-group.token';
import { LinkComponent } from '@kit/link/link.component';
import type { ResolvedAdvancedFilter } from './advanced-filter-definition';
import { DataGridFilterComponentPlaceholderDirective } from './data-grid-filter-component-placeholder.directive';

/** A card around one filter. */
@Component({
  selector: 'qor-data-grid-advanced-filter-wrapper',
  imports: [DataGridFilterComponentPlaceholderDirective, LinkComponent, TranslocoPipe],
  template: `
    <div class="head">
      <h2 tabindex="-1" #heading>{{ activeFilter().name }}</h2>
      <qor-link
        [attr.aria-label]="('shared/actions.remove.val' | transloco) + ': ' + activeFilter().name"
        (click)="filterRemoveRequest.emit()"
        >{{ ('shared/actions.remove.val' | transloco).toLowerCase() }}</qor-link
      >
    </div>
    @let data = activeFilter().component;
    <ng-container
      qorDataGridFilterComponentPlaceholder
      [dataGridAdvancedFilterComponent]="data.component"
      [dataGridAdvancedFilterInjector]="data.parentInjector"
      [dataGridAdvancedFilterModule]="data.module"
      [dataGridAdvancedFilterParams]="{ filter: filter() }"
      (componentCreated)="loadFilterComponent($any($event))"
    />
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-3) var(--qor-space-4) var(--qor-space-4);
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);
    }

    .head {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      column-gap: var(--qor-space-3);
      min-height: var(--qor-touch-target);
    }

    h2 {
      flex: 1 1 7rem;
      margin: 0;
      font-size: var(--qor-text-l);
      font-weight: 650;
      overflow-wrap: anywhere;
    }

    qor-link {
      margin-inline-start: auto;
      min-height: var(--qor-touch-target);
      color: var(--theme-color-medium-text);
    }
  `,
  providers: [{ provide: CONTROL_GROUP, useExisting: DataGridAdvancedFilterWrapperComponent }],
})
export class DataGridAdvancedFilterWrapperComponent implements ControlGroup {
  private readonly destroyRef = inject(DestroyRef);

  readonly activeFilter = input.required<ResolvedAdvancedFilter>();
  /** Where the filter begins. */
  readonly filter = input.required<DataGridFilter>();

  readonly filterRemoveRequest = output();
  readonly loadExpectedResultsCountRequest = output();

  private readonly heading = viewChild.required<ElementRef<HTMLElement>>('heading');
  private instance?: BaseAdvancedDataGridFilterComponent;

  get label(): string {
    return this.activeFilter().name;
  }

  focus(): void {
    this.heading().nativeElement.focus();
  }

  provideFilterItems(): DataGridFilterItem[] {
    const { relatedFilters } = this.activeFilter().component.component;
    return relatedFilters.flatMap((columns) => this.instance?.filter.findAllFiltersByColumns(columns) ?? []);
  }

  protected loadFilterComponent({ instance }: ComponentRef<BaseAdvancedDataGridFilterComponent>): void {
    this.instance = instance;
    this.loadExpectedResultsCountRequest.emit();
    instance.filterChange
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe(() => this.loadExpectedResultsCountRequest.emit());
  }
}
