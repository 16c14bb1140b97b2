/** The state of the navigation to the start-up error page holds the gateway's message under this key. */
export const ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE = 'ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE';
