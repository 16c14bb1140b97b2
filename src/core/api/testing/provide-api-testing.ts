import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import type { EnvironmentProviders, Provider } from '@angular/core';
import { BehaviorSubject, type Observable } from 'rxjs';
import { API_ENVIRONMENT, type ClubApiAddresses } from '../api-environment.token';

/** For tests of API services: the selected club is served under "/api/v2", and HttpTestingController plays the gateway. */
export function provideApiTesting(
  environment$: Observable<ClubApiAddresses | null> = new BehaviorSubject({ apiUrl: '/api/v2', serverUrl: '/server' }),
): (Provider | EnvironmentProviders)[] {
  return [provideHttpClient(), provideHttpClientTesting(), { provide: API_ENVIRONMENT, useValue: environment$ }];
}
