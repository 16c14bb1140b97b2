import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { of } from 'rxjs';
import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { SelectMode } from '@forms/controls/select/select-control-option';
import { FORMS_CONFIGURATION } from '@forms/validation/forms-configuration.token';

export interface FulltextSelectButtonOptions {
  buttonText: string;
}

/** What every look of a full-text select has in common. */
@Component({ selector: 'qor-versatile-fulltext-select-control', template: '' })
export abstract class VersatileFulltextSelectControlComponent<V = unknown> extends BaseVersatileFormControl<V | V[]> {
  @Input() mode: SelectMode = 'default';
  @Input() allowClear = false;
  @Input() clearSelectedValueLabel?: string | null;
  @Input() noDataMessage?: string | null;
  /** In place of `noDataMessage` while something is searched for. */
  @Input() noDataAndEmptyFulltextMessage?: string | null;
  /** Shows the chosen options as a list with a button under it. */
  @Input() buttonRendererOptions?: FulltextSelectButtonOptions | null;
  @Input() hideWhenNoOptionsAvailable = false;
  @Input() additionalQueryModifiers: readonly DataGridModifier[] = [];
  @Input() disabledOptionIds?: readonly unknown[] | null;

  @Output() readonly areInitialOptionsAvailable = new EventEmitter<boolean>();

  readonly showValueInLabel$ = inject(FORMS_CONFIGURATION, { optional: true })?.showValuesPublicly$ ?? of(false);
}
