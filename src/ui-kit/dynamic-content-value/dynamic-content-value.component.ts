import { Component, ErrorHandler, computed, inject, input } from '@angular/core';
import type { ComponentParams } from '@kit/dynamic-content/dynamic-component-data';
import type { DynamicContentValueItem } from '@kit/dynamic-content/dynamic-content-value-item';
import { getValueDependentComponentParams } from '@kit/dynamic-content/get-value-dependent-component-params';
import { getValueIndependentComponentParams } from '@kit/dynamic-content/get-value-independent-component-params';
import { DynamicContentValuesComponent } from '@kit/dynamic-content-values/dynamic-content-values.component';
import { ArrayDynamicContentValueComponent } from './array-dynamic-content-value.component';
import { SingleDynamicContentValueComponent } from './single-dynamic-content-value.component';

/** A typed value of the gateway in the form that its type has in the app. Stands within `qor-dynamic-content-values`. */
@Component({
  selector: 'qor-dynamic-content-value',
  imports: [ArrayDynamicContentValueComponent, SingleDynamicContentValueComponent],
  template: `
    @if (mapping(); as mapping) {
      @if (displayText(); as text) {
        {{ text }}
      } @else if (mapping.isArray) {
        <qor-array-dynamic-content-value
          [renderingDynamicContentValueComponentMapping]="mapping"
          [valueIndependentComponentParams]="fixedParams()"
          [values]="values()"
        />
      } @else {
        <qor-single-dynamic-content-value [componentData]="mapping.component" [componentParams]="params()" />
      }
    }
  `,
})
export class DynamicContentValueComponent {
  readonly item = input<DynamicContentValueItem | null>();

  private readonly context = inject(DynamicContentValuesComponent);
  private readonly errorHandler = inject(ErrorHandler);

  /** The same for all items of a type, so that a new value keeps the inputs that depend on the type alone. */
  private readonly dataTypeName = computed(() => this.item()?.dataTypeName);

  protected readonly mapping = computed(() => {
    const dataTypeName = this.dataTypeName();
    return dataTypeName === undefined ? undefined : this.context.getDynamicContentValueComponent(dataTypeName);
  });

  protected readonly displayText = computed(() => {
    const displayValue = this.item()?.displayValue;
    const isText = !!displayValue && typeof displayValue !== 'object';
    return isText && this.mapping()?.displayValueBehaviour === 'useIfAvailable' ? String(displayValue) : undefined;
  });

  protected readonly fixedParams = computed<ComponentParams>(() => {
    const mapping = this.mapping();
    if (!mapping) return {};
    const report = (message: string): void => this.errorHandler.handleError(message);
    return getValueIndependentComponentParams(this.dataTypeName() ?? '', mapping, report);
  });

  protected readonly params = computed<ComponentParams>(() => {
    const [item, mapping] = [this.item(), this.mapping()];
    return item && mapping ? { ...this.fixedParams(), ...getValueDependentComponentParams(item, mapping) } : {};
  });

  protected readonly values = computed(() => {
    const value = this.item()?.value;
    return Array.isArray(value) ? (value as unknown[]) : undefined;
  });
}
