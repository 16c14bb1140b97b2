import { Component, DestroyRef, ErrorHandler, inject } from '@angular/core';
import { DebugError } from '@core/errors/debug-error';
import { elementTypeOf, isListType } from '@kit/dynamic-content/data-type-name';
import type {
  DynamicContentValueComponentMapping,
  ResolvedDynamicContentValueComponentMapping,
} from '@kit/dynamic-content/dynamic-content-value-component-mapping';
import { DYNAMIC_CONTENT_VALUE_COMPONENTS } from '@kit/dynamic-content/dynamic-content-value-components.token';
import { FALLBACK_VALUE_MAPPING } from '@kit/dynamic-content/fallback-value-mapping';

/** Stands around a page's typed values, so that the page looks every type up once. */
@Component({
  selector: 'qor-dynamic-content-values',
  template: `<ng-content />`,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class DynamicContentValuesComponent {
  private readonly componentsMapping = inject(DYNAMIC_CONTENT_VALUE_COMPONENTS);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly resolvedDynamicContentValueComponents = new Map<string, DynamicContentValueComponentMapping>();

  constructor() {
    inject(DestroyRef).onDestroy(() => this.resolvedDynamicContentValueComponents.clear());
  }

  getDynamicContentValueComponent(dataTypeName: string): ResolvedDynamicContentValueComponentMapping {
    const elementType = elementTypeOf(dataTypeName);
    let mapping = this.resolvedDynamicContentValueComponents.get(elementType);
    if (!mapping) {
      mapping = this.createSingleSchemeComponentMapping(elementType);
      this.resolvedDynamicContentValueComponents.set(elementType, mapping);
    }
    return { ...mapping, isArray: isListType(dataTypeName) };
  }

  findComponentMappingForDataTypeName(dataTypeName: string): DynamicContentValueComponentMapping | undefined {
    return this.componentsMapping.find(({ pattern }) =>
      typeof pattern === 'string' ? pattern === dataTypeName : pattern.test(dataTypeName),
    );
  }

  createSingleSchemeComponentMapping(dataTypeName: string): DynamicContentValueComponentMapping {
    const mapping = this.findComponentMappingForDataTypeName(dataTypeName);
    if (mapping) return mapping;
    const message = `[DDG]: Missing component mapping for type "${dataTypeName}", using fallback value instead.`;
    const { componentsMapping } = this;
    const details = { dataTypeName, dataTypeNameOfSingleRecord: dataTypeName, componentsMapping };
    this.errorHandler.handleError(new DebugError(message, details));
    return FALLBACK_VALUE_MAPPING;
  }
}
