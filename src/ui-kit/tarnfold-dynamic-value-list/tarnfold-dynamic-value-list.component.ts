/*
 * Joins a page's values with the app-wide table of components that draw them and hands both to the
 * generic list. While `values` is null or undefined nothing appears, not even the heading; an
 * empty array still creates the list.
 */
import { Component, inject, input } from '@angular/core';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { DynamicValueListComponent } from '@kit/dynamic-value-list/dynamic-value-list.component';
import { DYNAMIC_VALUE_LIST_COMPONENTS } from './dynamic-value-list-components.token';

/** The value list of the app's pages, with all types of values that they use. */
@Component({
  selector: 'qor-tarnfold-dynamic-value-list',
  imports: [DynamicValueListComponent],
  template: `
    @if (values(); as values) {
      <qor-dynamic-value-list
        [dynamicContentValues]="dynamicContentValues"
        [heading]="heading()"
        [hideLastDivider]="hideLastDivider()"
        [values]="values"
      />
    }
  `,
})
export class TarnfoldDynamicValueListComponent {
  readonly heading = input<string | null>();
  readonly values = input<readonly DynamicValueListItem[] | null>();
  readonly hideLastDivider = input(false);

  /**
   * The token has no default, so creating this component fails where nothing provides it.
   */
  protected readonly dynamicContentValues = inject(DYNAMIC_VALUE_LIST_COMPONENTS);
}
