export enum GeolocationPermissionState {
  /** The user hasn't been asked. */
  none = 'none',
  denied = 'denied',
  granted = 'granted',
  /** The phone's location services are off. */
  disabled = 'disabled',
  /** Allowed, but no position has come. */
  failed = 'failed',
}
