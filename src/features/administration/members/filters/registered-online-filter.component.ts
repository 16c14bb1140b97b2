import { Component } from '@angular/core';
import { AbstractBaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/abstract-base-advanced-boolean-filter.component';
import { BaseAdvancedBooleanFilterComponent } from '@data-grid/filters/boolean/base-advanced-boolean-filter.component';

/** Asks who filled in the registration form themselves. */
@Component({
  selector: 'qor-registered-online-filter',
  imports: [BaseAdvancedBooleanFilterComponent],
  template: `<qor-base-advanced-boolean-filter [filterComponent]="this" />`,
})
export class RegisteredOnlineFilterComponent extends AbstractBaseAdvancedBooleanFilterComponent {
  static override readonly relatedFilters = [['registered_online']];

  readonly columnsName = RegisteredOnlineFilterComponent.relatedFilters[0];
  override label = 'modules.members.filters/online_registration.labels.positive.val';
  override falsyLabel = 'modules.members.filters/online_registration.labels.negative.val';
}
