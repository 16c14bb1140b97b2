import { TextValueComponent } from '@kit/text-value/text-value.component';
import type { DynamicContentValueComponentMapping } from './dynamic-content-value-component-mapping';

/** Shows values of unknown types as text, as far as they have one. */
export const FALLBACK_VALUE_MAPPING: DynamicContentValueComponentMapping = {
  pattern: '__FALLBACK_VALUE__',
  component: { component: TextValueComponent },
  valueFactory: textOf,
  displayValueBehaviour: 'useIfAvailable',
};

function textOf(value: unknown): string | null {
  if (value === null || value === undefined) return null;
  return typeof value === 'object' || typeof value === 'function' ? '' : String(value);
}
