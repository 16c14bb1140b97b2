import type { Injector, Type } from '@angular/core';

/** Replaces every element of an HTML text that matches the selector by a component. */
export interface EmbeddableContentDefinition {
  selector: string;
  component: {
    component: Type<unknown>;
    /** Where the component is created; by default where the text is shown. */
    parentInjector?: Injector;
  };
  htmlAttributesMapping?: readonly HtmlAttributeMapping[];
  /** The input that gets the text of the replaced element. */
  useInnerContentAsComponentInput?: string;
  additionalInputs?: readonly { componentInput: string; value: unknown }[];
}

/** An input that gets an attribute of the replaced element, null when it has none. */
export interface HtmlAttributeMapping {
  htmlAttribute: string;
  componentInput: string;
  componentInputValueFactory?: (value: string | null) => unknown;
}
