import { joinPath } from '@core/lib/join-path';
import { ErrorPagePath } from './error-page-path';

export const ERROR_PAGE_URLS = {
  notFound: joinPath('errors', ErrorPagePath.notFound),
  serverError: joinPath('errors', ErrorPagePath.serverError),
  maintenance: joinPath('errors', ErrorPagePath.maintenance),
  notImplemented: joinPath('errors', ErrorPagePath.notImplemented),
  badServerError: joinPath('errors', ErrorPagePath.badServerError),
  appInitializationError: joinPath('errors', ErrorPagePath.appInitializationError),
} as const satisfies Record<keyof typeof ErrorPagePath, string>;
