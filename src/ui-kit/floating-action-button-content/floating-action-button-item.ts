import type { IconName } from '@core/graphics/icon-name';

export interface FloatingActionButtonItem {
  type: 'action' | 'externalLink' | 'pageLink';
  icon: IconName;
  /** What an "action" does. */
  action?: () => void;
  /** Where the two links lead. */
  link?: string;
}
