const LONGEST = 30_000;

/**
 * Milliseconds before something is tried again: twice as long each time, and never the same on two phones. What has failed
 * for one has failed for all; if they came back together, it would fail again.
 */
export const spreadPause = (first: number, attempt: number): number =>
  Math.min(first * 2 ** (attempt - 1), LONGEST) * (0.5 + Math.random());
