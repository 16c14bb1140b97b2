import { Component } from '@angular/core';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import type { SkeletonVariant } from '@kit/skeleton/versatile-skeleton.component';
import { SpinnerComponent } from '@kit/spinner/spinner.component';
import { TitleComponent } from '@kit/title/title.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const VARIANTS: readonly SkeletonVariant[] = ['paragraph', 'avatar', 'content', 'form-item', 'unlabeled-form-item'];

@Component({
  selector: 'qor-gallery-titles-and-placeholders',
  imports: [GalleryExampleComponent, SkeletonComponent, SpinnerComponent, TitleComponent],
  template: `
    <qor-gallery-example heading="Titles of the levels 1 to 4">
      @for (level of [1, 2, 3, 4]; track level) {
        <qor-title [level]="level">Training on Thursday</qor-title>
      }
    </qor-gallery-example>

    <qor-gallery-example heading="Bold"
      ><qor-title [level]="2" [isBold]="true">Training on Thursday</qor-title></qor-gallery-example
    >
    <qor-gallery-example heading="Spinner"><qor-spinner /></qor-gallery-example>

    @for (variant of variants; track variant) {
      <qor-gallery-example [heading]="variant"><qor-skeleton [variant]="variant" /></qor-gallery-example>
    }
  `,
})
export class TitlesAndPlaceholdersPage {
  protected readonly variants = VARIANTS;
}
