import { Component, Input, type TemplateRef, inject } from '@angular/core';
import { of } from 'rxjs';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { FORMS_CONFIGURATION } from '@forms/validation/forms-configuration.token';
import { valueOfChoice } from './clear-value';
import type { SelectControlOption, SelectMode } from './select-control-option';

/** What every look of the select has in common. */
@Component({ selector: 'qor-versatile-select-control', template: '' })
export abstract class VersatileSelectControlComponent extends BaseVersatileFormControl {
  /** In the order in which they are shown. */
  @Input() options: readonly SelectControlOption[] | null = [];
  @Input() mode: SelectMode = 'default';
  @Input() allowClear = false;
  @Input() clearSelectedValueLabel?: string | null;
  /** How many of several chosen labels are written out before the rest is counted. */
  @Input() maxVisibleMultipleOptionsCount?: number | null;
  /** Stands for several chosen options, whatever they are. */
  @Input() maxVisibleMultipleOptionsPlaceholderText?: string | null;
  /** These three are for looks with room for them. */
  @Input() allowSearch = false;
  @Input() customOptionTemplate?: TemplateRef<unknown> | null;
  @Input() customPrependTpl?: TemplateRef<unknown> | null;

  readonly showValueInLabel$ = inject(FORMS_CONFIGURATION, { optional: true })?.showValuesPublicly$ ?? of(false);

  protected override readonly isChosen = true;

  override handleModelChange(choice: unknown): void {
    super.handleModelChange(valueOfChoice(choice));
  }
}
