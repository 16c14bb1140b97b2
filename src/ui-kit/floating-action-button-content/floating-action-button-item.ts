export interface FloatingActionButtonItem {
  type: 'action' | 'externalLink' | 'pageLink';
  icon: string;
  /** What an "action" does. */
  action?: () => void;
  /** Where the two links lead. */
  link?: string;
}
