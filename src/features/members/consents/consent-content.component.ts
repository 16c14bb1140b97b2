import { Component, input } from '@angular/core';
import { EmbeddableHtmlContentComponent } from '@kit/embeddable-html-content/embeddable-html-content.component';
import { EMBEDDED_LINKS } from '@kit/embeddable-html-content/embedded-links';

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

  protected readonly links = [EMBEDDED_LINKS];
}
