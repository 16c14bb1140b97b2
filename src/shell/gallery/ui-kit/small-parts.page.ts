import { Component, inject } from '@angular/core';
import { ImagesApiModule } from '@core/files/api/images-api.module';
import { svgToDataUrl } from '@core/lib/svg-to-data-url';
import { ColoredTextComponent } from '@kit/colored-text/colored-text.component';
import { ExternalLinkValueComponent } from '@kit/external-link-value/external-link-value.component';
import { HintComponent } from '@kit/hint/hint.component';
import { ImageOverlayService } from '@kit/image-overlay/image-overlay.service';
import { ImageDirective } from '@kit/image/image.directive';
import { ProfileHeroComponent } from '@kit/profile-hero/profile-hero.component';
import { TagComponent } from '@kit/tag/tag.component';
import { TextComponent } from '@kit/text/text.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { ValueCopyComponent } from '@kit/value-copy/value-copy.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/** A hill in the evening sun. */
const PICTURE = svgToDataUrl(`
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 40" width="600" height="400">
    <rect width="60" height="40" fill="#fbd38d"/><circle cx="42" cy="14" r="6" fill="#fff7e6"/>
    <path d="M0 40V28l16-12 14 12 8-6 22 18Z" fill="#2f6b4f"/>
  </svg>`);

@Component({
  selector: 'qor-gallery-small-parts',
  imports: [
    ColoredTextComponent,
    ExternalLinkValueComponent,
    GalleryExampleComponent,
    HintComponent,
    ImageDirective,
    ImagesApiModule,
    ProfileHeroComponent,
    TagComponent,
    TextComponent,
    ThumbnailComponent,
    ValueCopyComponent,
  ],
  template: `
    <qor-gallery-example heading="Thumbnails: icon, text, nothing, a picture that fails">
      @for (size of sizes; track size) {
        <div class="row">
          <qor-thumbnail iconName="app-payments" qorAtom="secondary" [size]="size" />
          <qor-thumbnail fallbackText="AB" qorAtom="success" [size]="size" />
          <qor-thumbnail qorAtom="medium" [size]="size" />
          <qor-thumbnail fallbackText="MC" imageSrc="/missing.png" qorAtom="warning" [size]="size" />
          <qor-thumbnail qorAtom="light" [imageSrc]="picture" [size]="size" />
        </div>
      }
    </qor-gallery-example>

    <qor-gallery-example heading="The head of a member's page; picture and name can be tapped">
      <qor-profile-hero
        title="Anna Baker"
        [noteTpl]="note"
        [useThumbnail]="true"
        (profileImageClick)="enlarge()"
        (profileTitleClick)="enlarge()"
      />
      <ng-template #note>12 March 2019, 7 years</ng-template>
    </qor-gallery-example>

    <qor-gallery-example heading="The head of a club's page">
      <qor-profile-hero title="FC Riverside" [imageSrc]="picture" />
    </qor-gallery-example>

    <qor-gallery-example heading="A picture that the gateway keeps">
      <img alt="The under-sevens on their pitch" class="photo" qorImage [height]="400" [imageId]="2" [width]="640" />
    </qor-gallery-example>

    <qor-gallery-example heading="Tags">
      <qor-tag iconName="app-comment" qorAtom="light" value="14" />
      <qor-tag iconName="multiple-user" iconSize="14px" qorAtom="light" value="2 spots" />
      <qor-tag iconName="app-event-unclosed-attendance" qorAtom="warning" value="Attendance" />
      <qor-tag qorAtom="danger" value="A tag that says more than there is room for on the screen of a phone" />
    </qor-gallery-example>

    <qor-gallery-example heading="Coloured words">
      Your payment is <qor-text qorAtom="danger">overdue</qor-text>, the rest is
      <qor-colored-text suffix="since Monday" [coloredText]="{ text: 'paid', atomType: 'success' }" />.
    </qor-gallery-example>

    <qor-gallery-example heading="Hints">
      <qor-hint text="<b>Markup</b> is shown as it was typed." />
      <qor-hint text="<b>Markup</b> is read as rich text." [allowHtml]="true" />
    </qor-gallery-example>

    <qor-gallery-example heading="A value to take along">
      <qor-value-copy value="https://riverside.example/invitation/8f3a2b" />
    </qor-gallery-example>

    <qor-gallery-example heading="Ways out of the app">
      <p><qor-external-link-value value="https://example.org" displayValue="Show profile" [showArrowIcon]="true" /></p>
      <p><qor-external-link-value linkType="email" value="coach@riverside.example" /></p>
      <p><qor-external-link-value linkType="phone" value="+420777123456" /></p>
      <p><qor-external-link-value displayValue="A script address does nothing" value="javascript:alert(1)" /></p>
    </qor-gallery-example>
  `,
  styles: `
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: var(--qor-space-3);
      margin-bottom: var(--qor-space-3);
    }

    .photo {
      width: 100%;
      aspect-ratio: 16 / 10;
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
      object-fit: cover;
    }
  `,
})
export class SmallPartsPage {
  private readonly imageOverlay = inject(ImageOverlayService);

  protected readonly picture = PICTURE;
  protected readonly sizes = ['small', 'medium', 'large', 'custom'] as const;

  protected enlarge(): void {
    this.imageOverlay.openImageOverlay(PICTURE);
  }
}
