import { Component, Input } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

export type SkeletonVariant = 'paragraph' | 'avatar' | 'content' | 'form-item' | 'unlabeled-form-item';

/** What every look of the skeleton has in common. */
@Component({ selector: 'qor-versatile-skeleton', template: '' })
export abstract class VersatileSkeletonComponent extends BaseVersatileComponent {
  @Input() variant?: SkeletonVariant;
}
