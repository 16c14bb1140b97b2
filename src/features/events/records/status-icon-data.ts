/** An icon that tells a state; the tooltip is a translation key. */
export interface StatusIconData {
  icon: string;
  color: 'warning' | 'success' | 'danger';
  tooltip: string;
}
