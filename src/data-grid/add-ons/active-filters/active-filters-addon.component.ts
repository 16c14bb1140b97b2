import { Component, computed } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { BaseDataGridAddonComponent } from '@data-grid/add-ons/base/base-data-grid-addon.component';
import { AlertComponent } from '@kit/alert/alert.component';
import { LinkComponent } from '@kit/link/link.component';

/** Warns somebody who searches that filters hide a part of the records, and offers to search in all of them. */
@Component({
  selector: 'qor-active-filters-addon',
  imports: [AlertComponent, LinkComponent, TranslocoPipe],
  template: `
    @if (isFilterActiveSignal()) {
      <qor-alert qorAtom="warning" [content]="warning" />
    }
    <ng-template #warning>
      {{ 'shared.data_grid/actions.clear_fulltext_and_filters.desc' | transloco }}
      <qor-link (click)="resetFiltersAndFulltext()">{{
        'shared.data_grid/actions.clear_fulltext_and_filters.val' | transloco
      }}</qor-link>
    </ng-template>
  `,
  styles: `
    qor-alert {
      margin: var(--qor-space-2) var(--qor-space-4);
    }

    qor-link {
      padding-block: var(--qor-space-2);
    }
  `,
})
export class ActiveFiltersAddonComponent extends BaseDataGridAddonComponent {
  protected readonly isFilterActiveSignal = computed(() => this.isFilterActive(this.options()));

  protected isFilterActive(options: DataGridOptions | undefined): boolean {
    return !!options?.filter.filters.some((item) => !item.considerAsDefault) && !!options.fulltextSearchKeyword;
  }

  /** The text stays: it is what the user looks for. */
  protected resetFiltersAndFulltext(): void {
    this.options()?.filter.removeAllFilters();
    this.emitOptionsChanges();
  }
}
