import type { IconName } from '@core/graphics/icon-name';

/** A button above the keyboard. */
export interface WysiwygAction {
  /** Translation key. */
  name: string;
  icon: IconName;
  /** The mark or the kind of block that the button switches; absent for everything else. */
  type?: string;
  action: () => void;
}
