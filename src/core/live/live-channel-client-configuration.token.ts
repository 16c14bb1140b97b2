import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

export interface LiveChannelClientConfiguration {
  /** The address of the club's server. */
  host: string;
  accessToken: string;
  /** Further headers with which channels are joined. */
  additionalAuthHeaders?: Readonly<Record<string, string>>;
}

/** Each value with a host and a token makes a new connection; null leaves the present one as it is. */
export const LIVE_CHANNEL_CLIENT_CONFIGURATION = new InjectionToken<Observable<LiveChannelClientConfiguration | null>>(
  'LIVE_CHANNEL_CLIENT_CONFIGURATION',
);
