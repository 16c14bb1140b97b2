import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { IconName } from '@core/graphics/icon-name';
import type { AtomType } from '@core/values/atom-type';
import { AtomDirective } from '@kit/atom/atom.directive';
import { FittedTextDirective } from '@kit/fitted-text/fitted-text.directive';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';

/** What a tile says, and how urgent it is. */
export interface TileFace {
  atomType: AtomType;
  text: string;
}

/** Characters that fit beside each other on a small phone. */
const LINE = 9;

/** A figure or a word that leads to its page. It keeps its place while the face is still to come. */
@Component({
  selector: 'qor-summary-tile',
  imports: [AtomDirective, FittedTextDirective, RouterLink, ThumbnailComponent],
  template: `
    @if (face(); as face) {
      <a [attr.aria-label]="label()" [fragment]="fragment()" [qorAtom]="face.atomType" [routerLink]="link()">
        <qor-thumbnail size="medium" [iconName]="icon()" [qorAtom]="face.atomType" />
        <div class="text" [class.two-lines]="lines().length > 1">
          @for (line of lines(); track $index) {
            <span qorFittedText>{{ line }}</span>
          }
        </div>
      </a>
    } @else {
      <div class="loading" aria-hidden="true"><i></i><i></i></div>
    }
  `,
  styles: `
    :host {
      display: grid;
    }

    a,
    .loading {
      display: grid;
      align-content: center;
      justify-items: center;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-1);
      min-height: 84px;
      padding: var(--qor-space-2) var(--qor-space-1);
      border-radius: inherit;
    }

    a {
      --custom-icon-background-color: transparent;

      color: var(--atom-color-text);
      font-size: var(--qor-text-m);
      font-weight: 650;
      line-height: 1.2;
      text-align: center;
      text-decoration: none;

      &:active {
        background: var(--atom-color-faint);
      }
    }

    /* One line or two: the icons stand side by side. */
    .text {
      display: grid;
      align-content: center;
      justify-items: center;
      width: 100%;
      min-height: calc(2.1 * var(--qor-text-s));
      overflow: hidden;
    }

    .two-lines {
      font-size: var(--qor-text-s);
      line-height: 1.05;
    }

    i {
      width: 28px;
      height: 28px;
      border-radius: var(--qor-radius-s);
      background: var(--theme-line);

      + i {
        width: 60%;
        height: 0.75rem;
        margin-top: var(--qor-space-1);
      }
    }
  `,
})
export class SummaryTileComponent {
  readonly icon = input.required<IconName>();
  /** What the figure is about, for those who don't see the icon. */
  readonly name = input.required<string>();
  readonly link = input.required<string>();
  readonly fragment = input<string>();
  readonly face = input<TileFace | null>();

  /** "Payments: 177 £" */
  protected readonly label = computed(() => {
    const text = this.face()?.text;
    return this.name() === text ? null : `${this.name()}: ${text}`;
  });

  protected readonly lines = computed(() => {
    const text = this.face()?.text ?? '';
    // Before the last word or the currency, whose space is one that doesn't break.
    const end = text.length > LINE ? text.search(/\s\S+$/) : -1;
    return end > 0 ? [text.slice(0, end), text.slice(end + 1)] : [text];
  });
}
