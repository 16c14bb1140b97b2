import { Component, type TemplateRef } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/** What every look of the read-only control has in common. */
@Component({ selector: 'qor-versatile-readonly-control', template: '' })
export abstract class VersatileReadonlyControlComponent extends BaseVersatileFormControl<
  string | number | TemplateRef<unknown>
> {}
