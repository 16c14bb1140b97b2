/**
 * Milliseconds after which a silent gateway counts as out of reach, wherever somebody waits for it. In a hall with one
 * bar of signal, 20 seconds are normal.
 */
export const ANSWER_LIMIT = 30_000;
