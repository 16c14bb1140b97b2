import { Component, computed, input } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';
import { TagComponent } from '@kit/tag/tag.component';
import { limitTags } from './limit-tags';

/** The first of many tags, and one that counts the rest. */
@Component({
  selector: 'qor-limited-tags',
  imports: [AtomDirective, TagComponent],
  template: `
    @if (tags().length) {
      <span class="tags" [class.has-action]="hasAction()">
        @for (tag of tags(); track $index) {
          <qor-tag qorAtom="light" [value]="tag" />
        }
      </span>
    }
  `,
  styles: `
    :host {
      min-width: 0;
      max-width: 100%;
    }

    .tags {
      display: inline-flex;
      flex-wrap: wrap;
      gap: var(--qor-space-1);
      max-width: 100%;
      margin-block: -2px;
    }
  `,
})
export class LimitedTagsComponent {
  readonly items = input<readonly string[] | null>([]);
  /** The tag that counts the rest included. */
  readonly maxTagsCount = input(3);
  readonly hasAction = input(false);

  protected readonly tags = computed(() => limitTags(this.items() ?? [], this.maxTagsCount()));
}
