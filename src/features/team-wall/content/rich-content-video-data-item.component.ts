import { Component, input } from '@angular/core';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { IconComponent } from '@kit/icon/icon.component';
import type { ContentMeta } from '../records/content-meta';

/** A video, which plays where it lives. */
@Component({
  selector: 'qor-rich-content-video-data-item',
  imports: [DotDividedTextComponent, IconComponent],
  template: `
    @if (richContentData(); as item) {
      @if (item.payload; as video) {
        <a rel="noopener noreferrer" target="_blank" [attr.href]="video.link_url">
          @if (video.hasPreview) {
            <span class="preview">
              <img loading="lazy" [alt]="video.name ?? ''" [src]="video.preview_url?.largestAvailableUrl" />
              <qor-icon icon="play" width="80px" />
            </span>
          }
          <span class="about">
            <b>{{ video.name }}</b>
            <qor-dot-divided-text size="small" [parts]="[video.channel_name, item.subTypeText]" />
          </span>
        </a>
      }
    }
  `,
  styles: `
    /* Stronger than the links of the text around it. */
    :host a {
      display: block;
      max-width: 500px;
      margin-block: var(--qor-space-2);
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
      color: inherit;
      text-decoration: none;
      overflow: hidden;
    }

    .preview {
      position: relative;
      display: block;
      aspect-ratio: 16 / 9;
    }

    img {
      display: block;
      width: 100%;
      height: 100%;
      margin: 0;
      border-radius: 0;
      object-fit: cover;
    }

    qor-icon {
      position: absolute;
      inset: 0;
      margin: auto;
      color: #fff;
      filter: drop-shadow(0 2px 8px rgb(0 0 0 / 45%));
    }

    .about {
      display: block;
      padding: var(--qor-space-3);
    }
  `,
})
export class RichContentVideoDataItemComponent {
  readonly richContentData = input<ContentMeta>();
}
