import { Component, Input } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import type { IconName } from '@core/graphics/icon-name';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

export type ThumbnailSize = 'small' | 'medium' | 'large' | 'custom';

/** What every look of the thumbnail has in common. */
@Component({ selector: 'qor-versatile-thumbnail', template: '' })
export abstract class VersatileThumbnailComponent extends BaseVersatileComponent {
  @Input() imageSrc: SafeUrl | string | null = null;
  @Input() iconName?: IconName;
  @Input() fallbackText: string | null = null;
  @Input() size?: ThumbnailSize;

  readonly defaultIconName = 'app-member-profile';

  readonly sizeClasses: Readonly<Record<ThumbnailSize, string>> = {
    small: 'size--small',
    medium: 'size--medium',
    large: 'size--large',
    custom: 'size--custom',
  };

  readonly iconSizes: Readonly<Record<ThumbnailSize, string>> = {
    small: '16px',
    medium: '20px',
    large: '28px',
    custom: '100%',
  };

  /** Without its picture the thumbnail falls back to the text or the icon. */
  handleImageLoadError(): void {
    this.imageSrc = null;
  }
}
