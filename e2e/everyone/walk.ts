import type { JourneyOptions, Stage } from '../lib/journey.ts';

/** A walk through some of the app's screens. */
export interface Walk {
  options: JourneyOptions;
  /** Calls `look` at each screen, with its name. */
  visit: (stage: Stage, look: (screen: string) => Promise<void>) => Promise<void>;
}

/** Walks by the way that they take. */
export type Walks = Record<string, Walk>;
