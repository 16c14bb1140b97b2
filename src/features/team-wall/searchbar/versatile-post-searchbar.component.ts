import { Component, Input, signal } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

/** What every look of the search bar for posts has in common. */
@Component({ selector: 'qor-versatile-post-searchbar', template: '' })
export abstract class VersatilePostSearchbarComponent extends BaseVersatileComponent {
  protected readonly text = signal('');

  @Input()
  get fulltext(): string | null {
    return this.text();
  }
  set fulltext(text: string | null | undefined) {
    this.text.set(text ?? '');
  }

  /** Where to search; without it, on all walls. */
  @Input() teamId: number | null = null;
  @Input() clearInputOnSearch = false;
}
