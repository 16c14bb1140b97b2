import { Component, Input, signal } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { Post } from '../records/post';

/** What every look of a post's card has in common. */
@Component({ selector: 'qor-versatile-post', template: '' })
export abstract class VersatilePostComponent extends BaseVersatileComponent {
  /** Posts change in place, too: each setting draws the card anew. */
  protected readonly shownPost = signal<Post | null>(null, { equal: () => false });

  @Input()
  get post(): Post | null {
    return this.shownPost();
  }
  set post(post: Post | null) {
    this.shownPost.set(post);
  }

  /** The card heads the page of the post. */
  @Input() isDetailPage = false;
  /** Lower: pictures and polls wait until they are asked for, and the team is named. */
  @Input() isSearchVariant = false;
  /** Where the counters lead to. */
  @Input() teamPostDetailPageLink: string | null = null;
}
