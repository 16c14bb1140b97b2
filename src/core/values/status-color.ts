/** The colours in which statuses are drawn. */
export const StatusColor = {
  success: 'var(--theme-color-success-translucent-base)',
  warning: 'var(--theme-color-warning-translucent-base)',
  error: 'var(--theme-color-danger-translucent-base)',
  faded: 'var(--theme-color-medium-translucent-base)',
  default: 'var(--theme-color-basic)',
} as const;
