import { Component, input } from '@angular/core';
import type { ContentMeta } from '../records/content-meta';
import { RichContentVideoDataItemComponent } from './rich-content-video-data-item.component';

/** Shows what the gateway has recognised in a text, as far as there is a card for it. */
@Component({
  selector: 'qor-rich-content-data-item',
  imports: [RichContentVideoDataItemComponent],
  template: `
    @if (richContentData()?.type === 'video') {
      <qor-rich-content-video-data-item [richContentData]="richContentData()" />
    }
  `,
})
export class RichContentDataItemComponent {
  readonly richContentData = input<ContentMeta>();
}
