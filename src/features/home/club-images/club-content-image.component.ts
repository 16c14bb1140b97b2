import { Component, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { CLUB_CONTENT_IMAGE$ } from './club-content-image.token';

/** A partner's picture: `<qor-club-content-image *qorPlacement="place" />`. */
@Component({
  selector: 'qor-club-content-image',
  imports: [TranslocoPipe],
  template: `
    @if (image(); as image) {
      @if (!isBroken()) {
        <a class="place" target="_blank" rel="noopener noreferrer" [href]="image.url">
          <span class="label">{{ 'shared/labels.ad.val' | transloco }}</span>
          <img width="600" height="200" alt="" [src]="image.srcValue" (error)="isBroken.set(true)" />
        </a>
      }
    } @else {
      <div class="place loading" aria-hidden="true"><span class="label"></span></div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .place {
      position: relative;
      display: block;
      max-width: 600px;
      margin-inline: auto;
      overflow: hidden;
      border-radius: var(--qor-radius-m);
      aspect-ratio: 3 / 1;
    }

    img {
      display: block;
      width: 100%;
      height: auto;
      aspect-ratio: 3 / 1;
    }

    .label {
      position: absolute;
      inset: var(--qor-space-2) var(--qor-space-2) auto auto;
      min-width: 2rem;
      min-height: 1.25rem;
      padding: 0 var(--qor-space-2);
      border-radius: var(--qor-radius-s);
      background: rgb(0 0 0 / 60%);
      color: #fff;
      font-size: var(--qor-text-xs);
      line-height: 1.25rem;
    }

    .loading {
      background: var(--theme-soft);

      .label {
        background: var(--theme-line);
      }

      &::after {
        content: '';
        position: absolute;
        inset-block: 0;
        left: -150px;
        width: 250px;
        background: linear-gradient(90deg, transparent, rgb(255 255 255 / 35%), transparent);
        animation: shimmer 1.2s ease infinite;
      }
    }

    @keyframes shimmer {
      to {
        left: 100%;
      }
    }

    @media (width >= 576px) {
      .place {
        max-width: 480px;
      }
    }

    @media (prefers-reduced-motion: reduce) {
      .loading::after {
        animation: none;
      }
    }
  `,
})
export class ClubContentImageComponent {
  protected readonly image = toSignal(inject(CLUB_CONTENT_IMAGE$));
  /** The next picture gets its own chance. */
  protected readonly isBroken = linkedSignal({ source: this.image, computation: () => false });
}
