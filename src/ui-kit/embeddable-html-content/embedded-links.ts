import { ExternalLinkValueComponent } from '@kit/external-link-value/external-link-value.component';
import type { EmbeddableContentDefinition } from './embeddable-content-definition';

/** Links in a text that leave the app where it is. */
export const EMBEDDED_LINKS: EmbeddableContentDefinition = {
  selector: 'a[href]',
  component: { component: ExternalLinkValueComponent },
  htmlAttributesMapping: [{ htmlAttribute: 'href', componentInput: 'value' }],
  useInnerContentAsComponentInput: 'displayValue',
};
