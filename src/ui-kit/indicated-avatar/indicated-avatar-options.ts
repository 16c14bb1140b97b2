import type { TemplateRef } from '@angular/core';
import type { AtomType } from '@core/values/atom-type';

export type IndicatedAvatarSize = 'small' | 'medium' | 'large' | 'extraLarge';

export interface IndicatedAvatarOptions {
  avatar: {
    /** Drawn inside the frame, usually the thumbnail of a member. */
    content: TemplateRef<unknown>;
    size?: IndicatedAvatarSize;
  };
  /** A ring around the avatar that closes with the percentage. */
  progressBar?: { atomType?: AtomType; percent: number };
  /** A dot in the corner, with an icon of the club when it has one. */
  iconIndicator?: { atomType: AtomType; remoteIconId?: string | null };
}
