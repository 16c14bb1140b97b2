import { Component } from '@angular/core';
import { of } from 'rxjs';
import { IndicatedAvatarComponent } from '@kit/indicated-avatar/indicated-avatar.component';
import { RemoteIconPathService } from '@kit/remote-icon/remote-icon-path.service';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const STAR =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path fill="#fff" d="m12 4 2.4 5 5.6.7-4 3.9 1 5.4-5-2.6L7 19l1-5.4-4-3.9 5.6-.7z"/></svg>',
  );

@Component({
  selector: 'qor-gallery-avatars',
  imports: [GalleryExampleComponent, IndicatedAvatarComponent, ThumbnailComponent],
  providers: [{ provide: RemoteIconPathService, useValue: { getRemoteIconPath$: () => of(STAR) } }],
  template: `
    <ng-template #max><qor-thumbnail qorAtom="secondary" size="custom" fallbackText="MW" /></ng-template>
    @for (example of examples; track example.heading) {
      <qor-gallery-example [heading]="example.heading">
        <div>
          @for (size of sizes; track size) {
            <qor-indicated-avatar [indicatedAvatarOptions]="{ avatar: { content: max, size }, ...example.parts }" />
          }
        </div>
      </qor-gallery-example>
    }
  `,
  styles: `
    div {
      display: flex;
      align-items: center;
      gap: var(--qor-space-4);
    }
  `,
})
export class AvatarsPage {
  protected readonly sizes = ['small', 'medium', 'large', 'extraLarge'] as const;
  protected readonly examples = [
    { heading: 'Plain', parts: {} },
    { heading: 'Half of the way', parts: { progressBar: { atomType: 'success', percent: 50 } } },
    { heading: 'Not yet begun', parts: { progressBar: { atomType: 'warning', percent: 0 } } },
    { heading: 'With a dot', parts: { iconIndicator: { atomType: 'danger' } } },
    {
      heading: 'With everything',
      parts: {
        progressBar: { atomType: 'secondary', percent: 80 },
        iconIndicator: { atomType: 'success', remoteIconId: 'star' },
      },
    },
  ] as const;
}
