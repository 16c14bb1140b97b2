import type { Browser } from 'playwright-core';
import type { DemoGateway } from '../e2e/lib/demo-gateway.ts';

/** What every measurement in a browser needs. */
export interface Stage {
  browser: Browser;
  /** Serves the demo build of the app. */
  app: DemoGateway;
  /** Serves the least that an app of the same framework and toolkit can be. */
  barePage: DemoGateway;
}
