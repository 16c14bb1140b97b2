import { Component, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { combineLatest, map } from 'rxjs';
import { AbstractBaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/abstract-base-advanced-select-filter.component';
import { BaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/base-advanced-select-filter.component';
import { EventSpecificType, specificTypeToPurpose } from '@features/events/records/event-specific-type';

const KINDS = ['simpleEvent', 'application', 'nomination', 'organizing'] as const;

/** Asks whether members are nominated, apply or help out. */
@Component({
  selector: 'qor-event-purpose-filter',
  imports: [BaseAdvancedSelectFilterComponent],
  template: `<qor-base-advanced-select-filter [filterComponent]="this" />`,
})
export class EventPurposeFilterComponent extends AbstractBaseAdvancedSelectFilterComponent {
  static override readonly relatedFilters = [['purpose']];

  private readonly translations = inject(TranslocoService);

  readonly columnsName = EventPurposeFilterComponent.relatedFilters[0];
  override readonly isMultiple = true;
  readonly options$ = combineLatest(
    KINDS.map((kind) =>
      this.translations
        .selectTranslate<string>(`modules.events/specific_types.labels.${kind}.val`)
        .pipe(map((label) => ({ value: specificTypeToPurpose(EventSpecificType[kind]), label }))),
    ),
  );
}
