import { Component, Input, type TemplateRef, signal } from '@angular/core';
import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

/** What every look of the list of posts has in common. */
@Component({ selector: 'qor-versatile-posts-list', template: '' })
export abstract class VersatilePostsListComponent extends BaseVersatileComponent {
  protected readonly listedTeamIds = signal<readonly number[]>([]);
  protected readonly searchedText = signal<string | null>(null);
  protected readonly queryModifiers = signal<readonly DataGridModifier[]>([]);

  /** Whose posts are listed; without a team there is no list. */
  @Input()
  get teamIds(): readonly number[] {
    return this.listedTeamIds();
  }
  set teamIds(ids: readonly number[] | null | undefined) {
    this.listedTeamIds.set(ids ?? []);
  }

  @Input()
  get fulltext(): string | null {
    return this.searchedText();
  }
  set fulltext(text: string | null | undefined) {
    this.searchedText.set(text ?? null);
  }

  /** Applied last: their sorting leads. */
  @Input()
  get additionalQueryModifiers(): readonly DataGridModifier[] {
    return this.queryModifiers();
  }
  set additionalQueryModifiers(modifiers: readonly DataGridModifier[] | null | undefined) {
    this.queryModifiers.set(modifiers ?? []);
  }

  /** Only for a list of one team. */
  @Input() isMarkAllAsSeenButtonVisible = false;
  @Input() isSearchVariant = false;
  /** Above the posts, and where there are none. */
  @Input() prependContentTpl?: TemplateRef<unknown> | null;
  @Input() showTitle = true;
}
