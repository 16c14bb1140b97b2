import { Component, input } from '@angular/core';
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

/** A figure or a word that leads to its page. It keeps its place while the face is still to come. */
@Component({
  selector: 'qor-summary-tile',
  imports: [AtomDirective, FittedTextDirective, RouterLink, ThumbnailComponent],
  template: `
    @if (face(); as face) {
      <a [fragment]="fragment()" [qorAtom]="face.atomType" [routerLink]="link()">
        <qor-thumbnail size="medium" [iconName]="icon()" [qorAtom]="face.atomType" />
        <div class="text">
          <span qorFittedText>{{ face.text }}</span>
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
        background: var(--atom-color-translucent-base);
      }
    }

    .text {
      width: 100%;
      overflow: hidden;
    }

    i {
      width: 28px;
      height: 28px;
      border-radius: var(--qor-radius-s);
      background: var(--theme-soft);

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
  readonly link = input.required<string>();
  readonly fragment = input<string>();
  readonly face = input<TileFace | null>();
}
