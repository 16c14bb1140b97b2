import { Component, computed, input } from '@angular/core';
import type { ComponentParams } from '@kit/dynamic-content/dynamic-component-data';
import type { ResolvedDynamicContentValueComponentMapping } from '@kit/dynamic-content/dynamic-content-value-component-mapping';
import { getValueDependentComponentParams } from '@kit/dynamic-content/get-value-dependent-component-params';
import { EmptyDynamicContentValueComponent } from './empty-dynamic-content-value.component';
import { SingleDynamicContentValueComponent } from './single-dynamic-content-value.component';

/** Several values of one type, each in its renderer. */
@Component({
  selector: 'qor-array-dynamic-content-value',
  imports: [EmptyDynamicContentValueComponent, SingleDynamicContentValueComponent],
  template: `
    @let mapping = renderingDynamicContentValueComponentMapping();
    @for (params of paramsOfValues(); track $index; let isLast = $last) {
      <qor-single-dynamic-content-value [componentData]="mapping.component" [componentParams]="params" />
      @if (!isLast && !mapping.isMultipleValuesCommaHidden) {
        <span>,&ngsp;</span>
      }
    } @empty {
      @if (values()) {
        <qor-empty-dynamic-content-value />
      }
    }
  `,
})
export class ArrayDynamicContentValueComponent {
  readonly renderingDynamicContentValueComponentMapping = input.required<ResolvedDynamicContentValueComponentMapping>();
  readonly valueIndependentComponentParams = input.required<ComponentParams>();
  readonly values = input<readonly unknown[] | null>();

  protected readonly paramsOfValues = computed(() => {
    const mapping = this.renderingDynamicContentValueComponentMapping();
    const fixedParams = this.valueIndependentComponentParams();
    return (this.values() ?? []).map((value) => ({
      ...fixedParams,
      ...getValueDependentComponentParams({ value }, mapping),
    }));
  });
}
