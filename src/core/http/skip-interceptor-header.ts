/** Headers that make one interceptor let a request pass; pass them as `ignoreInterceptors`. */
export enum SkipInterceptorHeader {
  authHeader = 'X-Skip-AuthInterceptor',
  publicAuthHeader = 'X-Skip-PublicAuthInterceptor',
  loading = 'X-Skip-LoadingInterceptor',
  /** The "Success" toast. */
  statusCode = 'X-Skip-StatusCodeInterceptor',
  language = 'X-Skip-LanguageInterceptor',
  contentType = 'X-Skip-ContentTypeInterceptor',
  offline = 'X-Skip-OfflineInterceptor',
  zeroStatusCode = 'X-Skip-ZeroStatusCodeInterceptor',
  versionHeader = 'X-Skip-VersionHeaderInterceptor',
  requestIdHeader = 'X-Skip-RequestIdHeaderInterceptor',
}
