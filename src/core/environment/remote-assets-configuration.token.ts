import { InjectionToken } from '@angular/core';

export interface RemoteAssetsConfiguration {
  /** Holds the pictures that all clubs share. */
  url: string;
}

/** Without it such pictures come with the app, from "/". */
export const REMOTE_ASSETS_CONFIGURATION = new InjectionToken<RemoteAssetsConfiguration>('REMOTE_ASSETS_CONFIGURATION');
