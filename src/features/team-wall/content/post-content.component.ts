import { Component, computed, input } from '@angular/core';
import type { EmbeddableContentDefinition } from '@kit/embeddable-html-content/embeddable-content-definition';
import { EmbeddableHtmlContentComponent } from '@kit/embeddable-html-content/embeddable-html-content.component';
import { EMBEDDED_LINKS } from '@kit/embeddable-html-content/embedded-links';
import type { Post } from '../records/post';
import { RichContentDataItemComponent } from './rich-content-data-item.component';

/**
 * The text of a post, with cards in the place of its videos, and links that leave the app where it is. Pictures of posts
 * stand beside the text.
 */
@Component({
  selector: 'qor-post-content',
  imports: [EmbeddableHtmlContentComponent],
  template: `
    @if (post()?.content; as content) {
      <qor-embeddable-html-content [embeddableContent]="embeddableContent()" [hasMedia]="false" [html]="content" />
    }
  `,
  styles: `
    :host {
      display: block;
      overflow-wrap: anywhere;
    }
  `,
})
export class PostContentComponent {
  readonly post = input<Post | null>();

  /** Marked links first: the rest are links like any other. */
  protected readonly embeddableContent = computed<EmbeddableContentDefinition[]>(() => {
    const items = this.post()?.content_meta ?? [];
    const marked: EmbeddableContentDefinition = {
      selector: '[data-meta-id]',
      component: { component: RichContentDataItemComponent },
      htmlAttributesMapping: [
        {
          htmlAttribute: 'data-meta-id',
          componentInput: 'richContentData',
          componentInputValueFactory: (metaId) => items.find(({ id }) => id === metaId),
        },
      ],
    };
    return [marked, EMBEDDED_LINKS];
  });
}
