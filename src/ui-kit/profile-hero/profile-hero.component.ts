import { NgTemplateOutlet } from '@angular/common';
import { Component, type ElementRef, EventEmitter, Output, type TemplateRef, input, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import type { SafeUrl } from '@angular/platform-browser';
import { filter } from 'rxjs';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { LateImageDirective } from '@kit/image/late-image.directive';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';

/** The head of a page about a member or a club. Pages may set `--profile-hero-logo-height`. */
@Component({
  selector: 'qor-profile-hero',
  imports: [LateImageDirective, NgTemplateOutlet, ThumbnailComponent],
  template: `
    @if (profileImageClick.observed) {
      <button type="button" [attr.aria-label]="title()" (click)="profileImageClick.emit()">
        <ng-container [ngTemplateOutlet]="picture" />
      </button>
    } @else {
      <ng-container [ngTemplateOutlet]="picture" />
    }
    <h1 [class.below-logo]="!useThumbnail()" #titleElement>
      @if (profileTitleClick.observed) {
        <button type="button" (click)="profileTitleClick.emit()">{{ title() }}</button>
      } @else {
        {{ title() }}
      }
    </h1>
    @if (noteTpl(); as noteTpl) {
      <div class="note"><ng-container [ngTemplateOutlet]="noteTpl" /></div>
    }

    <ng-template #picture>
      @if (useThumbnail()) {
        <qor-thumbnail qorAtom="secondary" size="custom" [imageSrc]="imageSrc() ?? null" />
      } @else {
        <img draggable="false" qorLateImage [alt]="title() ?? ''" [src]="imageSrc()" />
      }
    </ng-template>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      width: 100%;
      text-align: center;
    }

    qor-thumbnail {
      --thumbnail-custom-font-size: 2rem;
      --thumbnail-custom-size: 80px;
    }

    img {
      display: block;
      height: var(--profile-hero-logo-height, 128px);
      padding: var(--qor-space-4) var(--qor-space-4) 0;
      margin-bottom: var(--qor-space-2);
      aspect-ratio: 3 / 2;
      object-fit: contain;
    }

    button {
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
    }

    h1 {
      max-width: 100%;
      margin: var(--qor-space-4) 0 0;
      font-size: 1.6em;
      font-weight: 650;
      overflow-wrap: anywhere;
    }

    /* Reaches up, so that the page notices the title going under the status bar. */
    .below-logo {
      margin-top: calc(var(--qor-space-1) - var(--ion-safe-area-top, 0px));
      padding-top: var(--ion-safe-area-top, 0px);
    }

    .note {
      font-size: 0.9em;
      opacity: 0.75;
    }
  `,
})
export class ProfileHeroComponent {
  readonly title = input<string | null>();
  /** Stands below the title. */
  readonly noteTpl = input<TemplateRef<unknown> | null>();
  readonly imageSrc = input<SafeUrl | string | null>();
  /** Shows the picture as a round photo instead of a logo. */
  readonly useThumbnail = input(false);

  /** Emitters, because they know whether the page listens: only then are title and picture buttons. */
  @Output() readonly profileTitleClick = new EventEmitter<void>();
  @Output() readonly profileImageClick = new EventEmitter<void>();

  private readonly titleElement = viewChild<ElementRef<HTMLElement>>('titleElement');

  /** Pages follow where the title stands on the screen. */
  readonly titleElementRef$ = toObservable(this.titleElement).pipe(
    filter((element) => !!element),
    shareUntilDestroyed(),
  );
}
