import { Component, Injector, computed, inject, signal } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import type { AddonWithConfiguration } from '@data-grid/add-ons/base/addon-with-configuration';
import { AddonTriggerComponent } from '@data-grid/add-ons/base/addon-trigger.component';
import { BaseDataGridAddonComponent } from '@data-grid/add-ons/base/base-data-grid-addon.component';
import {
  type AdvancedFiltersAddonConfiguration,
  DataGridAdvancedFiltersComponent,
} from './data-grid-advanced-filters.component';

/** Opens the dialog in which a grid's filter is put together, and applies the result. */
@Component({
  selector: 'qor-advanced-filters-addon',
  imports: [AddonTriggerComponent, TranslocoPipe],
  template: `
    @if (options() && configuration()?.advancedFilters()?.length) {
      <qor-addon-trigger
        icon="filter"
        [isActive]="isAnyFilterActive()"
        [label]="'shared.data_grid/actions.advanced_filters.val' | transloco"
        (click)="openAdvancedFilters()"
      />
    }
  `,
})
export class AdvancedFiltersAddonComponent extends BaseDataGridAddonComponent<AdvancedFiltersAddonConfiguration> {
  private readonly dialogs = inject(DialogService);
  private readonly injector = inject(Injector);
  private readonly translations = inject(TranslocoService);

  protected readonly configuration = signal<AdvancedFiltersAddonConfiguration | undefined>(undefined);
  protected readonly isAnyFilterActive = computed(() => !!this.options()?.filter.hasActiveFilter);

  static withConfiguration(
    configuration: AdvancedFiltersAddonConfiguration,
  ): AddonWithConfiguration<AdvancedFiltersAddonConfiguration> {
    return { type: AdvancedFiltersAddonComponent, configuration };
  }

  override acceptConfiguration(configuration: AdvancedFiltersAddonConfiguration): void {
    this.configuration.set(configuration);
  }

  protected openAdvancedFilters(): void {
    this.dialogs
      .openDialog<DataGridAdvancedFiltersComponent>({
        title$: this.translations.selectTranslate('shared.data_grid/actions.advanced_filters.val'),
        componentData: { standaloneComponent: DataGridAdvancedFiltersComponent, parentInjector: this.injector },
        componentParams: {
          filter: this.options()?.filter.clone({ preserveFiltersDefaultFlag: true }),
          advancedFiltersAddonConfiguration: this.configuration(),
        },
        // Only its own button closes it: a tap beside it would lose what isn't applied yet.
        isCloseAllowed$: of(true),
      })
      .subscribe(({ componentInstance, close }) =>
        componentInstance.filterChange.subscribe((filter) => {
          close();
          this.handleFilterChange(filter);
        }),
      );
  }

  protected handleFilterChange(filter: DataGridFilter): void {
    const options = this.options();
    if (!options) return;
    options.filter = filter;
    if (options.paginator.isActive) options.paginator.page = 1;
    this.emitOptionsChanges();
  }
}
