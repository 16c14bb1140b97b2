import Echo from 'laravel-echo';
import { io } from 'socket.io-client';
import type { LiveChannelClientConfiguration } from './live-channel-client-configuration.token';

export type EchoClient = Echo<'socket.io'>;

/** Connects at once. */
export function createEchoClient(configuration: LiveChannelClientConfiguration): EchoClient {
  const { host, accessToken, additionalAuthHeaders } = configuration;
  return new Echo({
    broadcaster: 'socket.io',
    client: io,
    host,
    withoutInterceptors: true,
    // Whoever holds the connection decides when it is tried again.
    reconnection: false,
    auth: {
      headers: { Accept: 'application/json', Authorization: `Bearer ${accessToken}`, ...additionalAuthHeaders },
    },
  });
}
