import type { ComponentParams, DynamicComponentSource } from './dynamic-component-data';

/** Whether the gateway's own text of a value is shown in place of the renderer. */
export type DisplayValueBehaviour = 'useIfAvailable' | 'useNever';

type ValueFactory = (value: unknown, displayValue: unknown) => unknown;

/** How values of a type are shown. */
export interface DynamicContentValueComponentMapping {
  /** The whole name of the type, or an expression that is searched for in it. */
  pattern: string | RegExp;
  component: DynamicComponentSource;
  componentStaticInputs?: ComponentParams;
  /** Named groups of the pattern that become inputs. */
  regexMatchingGroupsToComponentParams?: readonly RegexGroupMapping[];
  /** Makes the input `value`; without it the value is passed as received. */
  valueFactory?: ValueFactory;
  additionalValueDependentComponentInputs?: Readonly<Record<string, ValueFactory>>;
  displayValueBehaviour: DisplayValueBehaviour;
  /** For values that stand on lines of their own in a list. */
  isMultipleValuesCommaHidden?: boolean;
}

export interface RegexGroupMapping {
  matchingGroupName: string;
  componentInputName: string;
  componentInputValueFactory?: (matchedText: string) => unknown;
}

/** What a name stands for: the mapping of its type, and whether the value is a list of that type. */
export interface ResolvedDynamicContentValueComponentMapping extends DynamicContentValueComponentMapping {
  isArray: boolean;
}
