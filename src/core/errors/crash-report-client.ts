import { createErrorHandler, init, withScope } from '@sentry/angular';
import type { CrashReportSettings } from './crash-report-settings';
import { maskSecrets } from './mask-secrets';

/** Failures that say nothing about the app: the phone was offline, or the browser grumbled. */
const IGNORED_ERRORS = [
  'ResizeObserver loop limit exceeded',
  'ResizeObserver loop completed with undelivered notifications',
  /^Http failure response for .*: 0 /,
  'Network request failed',
  'The network connection was lost',
];

/** They would catch errors before the app's own error handler does. */
const UNWANTED_INTEGRATIONS = ['TryCatch', 'BrowserApiErrors'];

export interface CrashReportScope {
  user: Record<string, unknown> | null;
  tags: Record<string, string>;
  contexts: Record<string, Record<string, unknown>>;
}

export function startCrashReports({ dsn, release, environment, appName }: CrashReportSettings): void {
  init({
    dsn,
    release,
    environment,
    enabled: true,
    debug: false,
    tracesSampleRate: 1,
    normalizeDepth: 10,
    ignoreErrors: IGNORED_ERRORS,
    integrations: (integrations) => integrations.filter(({ name }) => !UNWANTED_INTEGRATIONS.includes(name)),
    beforeSend: (event) => {
      const { request, breadcrumbs, contexts, extra, exception, message, transaction } = event;
      return {
        ...event,
        ...maskSecrets({ request, breadcrumbs, contexts, extra, exception, message, transaction }),
        tags: { ...event.tags, appName },
      };
    },
  });
}

export function sendCrashReport(error: unknown, { user, tags, contexts }: CrashReportScope): void {
  withScope((scope) => {
    if (user) scope.setUser(user);
    scope.setTags(tags);
    for (const [name, context] of Object.entries(contexts)) scope.setContext(name, context);
    createErrorHandler({ logErrors: false, showDialog: false }).handleError(error);
  });
}
