import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';

/** Stands where a value is missing. */
@Component({
  selector: 'qor-empty-dynamic-content-value',
  imports: [TranslocoPipe],
  template: `{{ 'shared/labels.not_set.val' | transloco }}`,
  styles: `
    :host {
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      font-weight: 400;
    }
  `,
})
export class EmptyDynamicContentValueComponent {}
