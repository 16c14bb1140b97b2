import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { DynamicContentValueItem } from '@kit/dynamic-content/dynamic-content-value-item';

/** What every look of the immutable content control has in common. */
@Component({ selector: 'qor-versatile-immutable-dynamic-content-value-control', template: '' })
export abstract class VersatileImmutableDynamicContentValueControlComponent extends BaseVersatileFormControl {
  /** Shown in place of the form's value. */
  @Input() dynamicContentValueItem?: DynamicContentValueItem | null;
}
