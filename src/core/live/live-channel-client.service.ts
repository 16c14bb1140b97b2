import { isPlatformBrowser } from '@angular/common';
import { ErrorHandler, Injectable, PLATFORM_ID, inject } from '@angular/core';
import {
  NEVER,
  Observable,
  ReplaySubject,
  defer,
  filter,
  map,
  retry,
  share,
  shareReplay,
  switchMap,
  timer,
} from 'rxjs';
import type { Socket } from 'socket.io-client';
import { reportFailure } from '@core/errors/report-failure';
import { spreadPause } from '@core/errors/spread-pause';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { EchoClient } from './echo-client';
import { holdWhileListened } from './hold-while-listened';
import {
  LIVE_CHANNEL_CLIENT_CONFIGURATION,
  type LiveChannelClientConfiguration,
} from './live-channel-client-configuration.token';
import { PrivateLiveChannel } from './private-live-channel';

export interface LiveChannelClient {
  client: EchoClient;
  openChannels: Map<string, PrivateLiveChannel>;
}

/** Hears what happens in the club while the app is open: one connection for all who listen. */
@Injectable({ providedIn: 'root' })
export class LiveChannelClientService {
  private readonly configuration$ = inject(LIVE_CHANNEL_CLIENT_CONFIGURATION);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly channels = new Map<string, Observable<PrivateLiveChannel>>();

  /** The new connection stands before the old one is closed. */
  readonly echoClient$: Observable<LiveChannelClient> = (isPlatformBrowser(inject(PLATFORM_ID))
    ? this.configuration$
    : NEVER
  ).pipe(
    filter(isComplete),
    switchMap((configuration) => this.connect(configuration)),
    switchMap((client) => holdWhileListened(client, LiveChannelClientService.destroyClient)),
    switchMap((client) => connections(client).pipe(map(() => client))),
    takeUntilDestroyed(),
    // Whoever leaves one channel to join another keeps the connection.
    share({ connector: () => new ReplaySubject(1), resetOnRefCountZero: () => timer(0) }),
  );

  /** Joined anew with each connection, for as long as somebody listens. */
  getPrivateChannel(channelName: string): Observable<PrivateLiveChannel> {
    const channel$ =
      this.channels.get(channelName) ??
      this.echoClient$.pipe(
        switchMap((client) =>
          holdWhileListened(openChannel(client, channelName), () => closeChannel(client, channelName)),
        ),
        shareReplay({ bufferSize: 1, refCount: true }),
      );
    this.channels.set(channelName, channel$);
    return channel$;
  }

  static destroyClient({ client, openChannels }: LiveChannelClient): void {
    for (const channel of openChannels.values()) channel.leave();
    openChannels.clear();
    client.disconnect();
  }

  /** The broadcaster's library loads with the first connection. */
  static createLiveChannelClient(configuration: LiveChannelClientConfiguration): Observable<EchoClient> {
    return defer(() => import('./echo-client')).pipe(map(({ createEchoClient }) => createEchoClient(configuration)));
  }

  private connect(configuration: LiveChannelClientConfiguration): Observable<LiveChannelClient> {
    return LiveChannelClientService.createLiveChannelClient(configuration).pipe(
      map((client) => ({ client, openChannels: new Map() })),
      reportFailure(this.errorHandler),
    );
  }
}

/** Milliseconds before the first attempt to find back. */
const GAP = 5000;

/** The first one, and each after a gap. Nothing is heard before, so whoever listens asks now for what they have missed. */
function connections({ client }: LiveChannelClient): Observable<void> {
  const socket = client.connector.socket as Socket;
  return new Observable<void>((listener) => {
    const stands = () => listener.next();
    const isLost = (reason: unknown) => listener.error(reason);
    socket.on('connect', stands).on('disconnect', isLost).on('connect_error', isLost).connect();
    return () => socket.off('connect', stands).off('disconnect', isLost).off('connect_error', isLost);
  }).pipe(retry({ resetOnSuccess: true, delay: (_, attempt) => timer(spreadPause(GAP, attempt)) }));
}

function isComplete(
  configuration: LiveChannelClientConfiguration | null,
): configuration is LiveChannelClientConfiguration {
  return !!configuration?.host && !!configuration.accessToken;
}

function openChannel({ client, openChannels }: LiveChannelClient, name: string): PrivateLiveChannel {
  const channel = openChannels.get(name) ?? new PrivateLiveChannel(client, name);
  openChannels.set(name, channel);
  return channel;
}

function closeChannel({ openChannels }: LiveChannelClient, name: string): void {
  openChannels.get(name)?.leave();
  openChannels.delete(name);
}
