import { type MonoTypeOperatorFunction, identity, tap } from 'rxjs';
import { DataGridOptions } from '@core/query/data-grid-options';
import type { QueryParameters } from '@core/query/data-grid-paginator';

export type ValuePolicy = (value: unknown) => void;

/** How one call of an API service is made. */
export interface RequestConfiguration {
  options?: DataGridOptions;
  /** Names of skip headers; see `SkipInterceptorHeader`. */
  ignoreInterceptors?: readonly string[];
  /** Milliseconds for which the answer is kept. */
  cacheExpiration?: number;
  clearCacheBeforeRequest?: boolean;
  /** Run on each result. */
  valuePolicies?: readonly ValuePolicy[];
}

export type RequestOptions = DataGridOptions | RequestConfiguration;

export interface HttpOptions {
  params?: QueryParameters;
  headers?: Record<string, string>;
}

export interface CoercedRequestOptions {
  httpOptions: HttpOptions;
  configuration: RequestConfiguration;
}

export function coerceRequestOptions(requestOptions: RequestOptions = {}): CoercedRequestOptions {
  const configuration = isRequestOptionsConfig(requestOptions) ? requestOptions : { options: requestOptions };
  return {
    httpOptions: {
      params: configuration.options?.parameters,
      headers: ignoreInterceptorsHeaders(configuration.ignoreInterceptors),
    },
    configuration,
  };
}

export function isRequestOptionsConfig(value: RequestOptions | null | undefined): value is RequestConfiguration {
  return !!value && !(value instanceof DataGridOptions);
}

/** Headers that make the named interceptors let the request pass; they remove them again. */
export function ignoreInterceptorsHeaders(names: readonly string[] = []): Record<string, string> {
  return Object.fromEntries(names.map((name) => [name, name]));
}

export function applyValuePolicies<T>(policies: readonly ValuePolicy[] | undefined): MonoTypeOperatorFunction<T> {
  if (!policies?.length) return identity;
  return tap((value) => {
    for (const policy of policies) policy(value);
  });
}
