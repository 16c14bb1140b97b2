import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

export interface ApiAddresses {
  apiUrl: string;
  serverUrl: string;
}

/** Where a club's requests go; the interceptor chain turns the addresses into those of its gateway. */
export interface ClubApiAddresses extends ApiAddresses {
  clubId?: number | null;
  clubUUID?: string | null;
  environmentType?: string | null;
}

/**
 * The environment of the selected login, or nothing without one. A screen for another club provides its own, which is
 * why API services live in the scope of their module and never in the root.
 */
export const API_ENVIRONMENT = new InjectionToken<Observable<ClubApiAddresses | null | undefined>>(
  'Basic configuration for BaseApiService',
);
