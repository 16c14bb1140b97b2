import { InjectionToken } from '@angular/core';

export interface GraphicsConfiguration {
  /** Holds the folders "icons" and "illustrations". */
  deployUrl: string;
}

/** The app's own pictures are part of the installed app, so their address is relative to its origin. */
export const GRAPHICS_CONFIGURATION = new InjectionToken<GraphicsConfiguration>('GRAPHICS_CONFIGURATION', {
  providedIn: 'root',
  factory: () => ({ deployUrl: '/assets/graphics' }),
});
