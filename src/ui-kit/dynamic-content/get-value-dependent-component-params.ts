import type { ComponentParams } from './dynamic-component-data';
import type { DynamicContentValueComponentMapping } from './dynamic-content-value-component-mapping';
import type { DynamicContentValueItem } from './dynamic-content-value-item';

/** The inputs of a renderer that come from the value and the gateway's text of it. */
export function getValueDependentComponentParams(
  { value, displayValue }: Omit<DynamicContentValueItem, 'dataTypeName'>,
  { valueFactory, additionalValueDependentComponentInputs = {} }: DynamicContentValueComponentMapping,
): ComponentParams {
  const furtherInputs = Object.entries(additionalValueDependentComponentInputs);
  return {
    value: valueFactory ? valueFactory(value, displayValue) : value,
    ...Object.fromEntries(furtherInputs.map(([name, factory]) => [name, factory(value, displayValue)])),
  };
}
