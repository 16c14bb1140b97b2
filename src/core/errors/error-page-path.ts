/** The error pages, below "/errors". */
export enum ErrorPagePath {
  notFound = 'not-found',
  serverError = 'server-error',
  maintenance = 'maintenance',
  notImplemented = 'not-implemented',
  badServerError = 'bad-server-error',
  appInitializationError = 'app-initialization',
}
