import type { Injector, Type } from '@angular/core';
import type { Observable } from 'rxjs';
import type { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';

/** The class of a filter; it also stands for the filter itself. */
export type AdvancedFilterComponent = Type<BaseAdvancedDataGridFilterComponent> &
  Pick<typeof BaseAdvancedDataGridFilterComponent, 'relatedFilters'>;

/** A filter that a page offers for its grid. */
export interface AdvancedFilterDefinition {
  component: {
    component: AdvancedFilterComponent;
    /** Provides the services that the filter needs. */
    module?: Type<unknown>;
    parentInjector?: Injector;
  };
  /** Already translated. */
  name$: Observable<string>;
  description$: Observable<string>;
}

/** The same with its texts. */
export interface ResolvedAdvancedFilter extends Pick<AdvancedFilterDefinition, 'component'> {
  name: string;
  description: string;
}
