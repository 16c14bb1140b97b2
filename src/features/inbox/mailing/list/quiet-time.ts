/** Milliseconds without further news after which the gateway is asked what has come. */
export const QUIET_TIME = 100;
