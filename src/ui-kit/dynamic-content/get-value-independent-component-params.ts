import { elementTypeOf } from './data-type-name';
import type { ComponentParams } from './dynamic-component-data';
import type { DynamicContentValueComponentMapping } from './dynamic-content-value-component-mapping';

/** The inputs of a renderer that come from the type alone: fixed ones, and groups of the type's name. */
export function getValueIndependentComponentParams(
  dataTypeName: string,
  { pattern, componentStaticInputs, regexMatchingGroupsToComponentParams }: DynamicContentValueComponentMapping,
  report: (message: string) => void,
): ComponentParams {
  const params: Record<string, unknown> = { ...componentStaticInputs };
  if (typeof pattern === 'string' || !regexMatchingGroupsToComponentParams) return params;

  const groups = pattern.exec(elementTypeOf(dataTypeName))?.groups;
  if (!groups) {
    const needed = regexMatchingGroupsToComponentParams.map(({ matchingGroupName }) => matchingGroupName).join(', ');
    report(
      `[${dataTypeName}]: No matching groups found in regex "${pattern}", while following matching groups data required: "${needed}"`,
    );
    return params;
  }
  for (const [name, text] of Object.entries(groups)) {
    const mapping = regexMatchingGroupsToComponentParams.find(({ matchingGroupName }) => matchingGroupName === name);
    if (!mapping) {
      report(`[${dataTypeName}]: No mapping definition found for group "${name}".`);
      continue;
    }
    const { componentInputName, componentInputValueFactory } = mapping;
    params[componentInputName] = componentInputValueFactory ? componentInputValueFactory(text) : text;
  }
  return params;
}
