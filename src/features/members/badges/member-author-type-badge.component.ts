import { Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { type BoardAuthor, BoardAuthorType } from '@core/values/board-author';
import { IconComponent } from '@kit/icon/icon.component';

/** Marks what was written by the team's staff, the management or an administrator. */
@Component({
  selector: 'qor-member-author-type-badge',
  imports: [IconComponent, TranslocoPipe],
  template: `
    @if (typeText(); as typeText) {
      <span><qor-icon icon="badge-organizer" width="12px" />{{ typeText | transloco }}</span>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    span {
      display: flex;
      align-items: center;
      gap: var(--qor-space-1);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      line-height: 1.3;
    }

    qor-icon {
      flex: none;
      margin-inline: 0;
      color: var(--theme-color-secondary-text);
    }
  `,
})
export class MemberAuthorTypeBadgeComponent {
  readonly author = input<BoardAuthor | null>();

  protected readonly typeText = computed(() => {
    const author = this.author();
    return (author?.type ?? 0) > BoardAuthorType.representative ? author?.typeText : null;
  });
}
