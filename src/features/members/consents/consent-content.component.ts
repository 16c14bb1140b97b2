import { Component, input } from '@angular/core';
import type { EmbeddableContentDefinition } from '@kit/embeddable-html-content/embeddable-content-definition';
import { EmbeddableHtmlContentComponent } from '@kit/embeddable-html-content/embeddable-html-content.component';
import { ExternalLinkValueComponent } from '@kit/external-link-value/external-link-value.component';

const LINKS: readonly EmbeddableContentDefinition[] = [
  {
    selector: 'a[href]',
    component: { component: ExternalLinkValueComponent },
    htmlAttributesMapping: [{ htmlAttribute: 'href', componentInput: 'value' }],
    useInnerContentAsComponentInput: 'displayValue',
  },
];

/** The text of a consent. Its links open outside of the app. */
@Component({
  selector: 'qor-consent-content',
  imports: [EmbeddableHtmlContentComponent],
  template: `
    @if (content()) {
      <qor-embeddable-html-content [embeddableContent]="links" [html]="content()" />
    }
  `,
})
export class ConsentContentComponent {
  readonly content = input<string | null>();

  protected readonly links = LINKS;
}
