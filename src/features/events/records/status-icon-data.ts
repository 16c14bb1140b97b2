import type { IconName } from '@core/graphics/icon-name';

/** An icon that tells a state; the tooltip is a translation key. */
export interface StatusIconData {
  icon: IconName;
  color: 'warning' | 'success' | 'danger';
  tooltip: string;
}
