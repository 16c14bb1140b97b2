import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, type Subscription, of, switchMap } from 'rxjs';
import { BaseAuthService } from '@core/platform/base-auth.service';
import type { EchoClient } from './echo-client';
import { type LiveChannelLogin, liveChannelClientConfiguration } from './live-channel-client-configuration';
import { LIVE_CHANNEL_CLIENT_CONFIGURATION } from './live-channel-client-configuration.token';
import { LiveChannelClientService } from './live-channel-client.service';
import { MembersWsApiService } from './members-ws-api.service';

const login = (token: string | null): LiveChannelLogin => ({
  access_token: token ? { token } : null,
  club: { id: 12, baseUrl: 'https://club.test' },
});
const session = (member?: number) => ({ club: { id: 1 }, active_member: member ? { id: member } : null });

describe('live channels', () => {
  /** What the clients have done, in order, each under the token it was made with. */
  let wire: string[];
  let send: (event: string, payload: unknown) => void;
  let listeners: Subscription[];
  /** What becomes of the latest connection. */
  let tell: (event: 'connect' | 'connect_error' | 'disconnect') => void;
  let attempts: number;
  let isOnline: boolean;
  const login$ = new BehaviorSubject<LiveChannelLogin | null>(null);
  const isAppActive$ = new BehaviorSubject(true);
  const session$ = new BehaviorSubject<ReturnType<typeof session> | null>(null);

  beforeEach(() => {
    wire = [];
    listeners = [];
    isOnline = true;
    attempts = 0;
    login$.next(login('t1'));
    session$.next(session(5));
    vi.spyOn(LiveChannelClientService, 'createLiveChannelClient').mockImplementation(({ accessToken, host }) => {
      const note = (entry: string): void => void wire.push(`${accessToken} ${entry}`);
      note(`connects to ${host}`);
      return of(createClient(note));
    });
    TestBed.configureTestingModule({
      providers: [
        {
          provide: LIVE_CHANNEL_CLIENT_CONFIGURATION,
          useValue: liveChannelClientConfiguration(login$, isAppActive$),
        },
        { provide: BaseAuthService, useValue: { isInitialized$: of(undefined), currentSession$: session$ } },
      ],
    });
  });

  function createClient(note: (entry: string) => void): EchoClient {
    const callbacks = new Map<string, (payload: unknown) => void>();
    send = (event, payload) => callbacks.get(event)?.(payload);
    const channel = {
      listen: (event: string, callback: (payload: unknown) => void) => callbacks.set(event, callback),
      stopListening: (event: string) => callbacks.delete(event),
    };
    const connection = new EventTarget();
    tell = (event) => connection.dispatchEvent(new Event(event));
    const socket = {
      on: (event: string, listener: () => void) => (connection.addEventListener(event, listener), socket),
      off: (event: string, listener: () => void) => (connection.removeEventListener(event, listener), socket),
      connect: () => {
        attempts++;
        tell(isOnline ? 'connect' : 'connect_error');
      },
    };
    return {
      private: (name: string) => (note(`joins ${name}`), channel),
      leave: (name: string) => note(`leaves ${name}`),
      disconnect: () => note('disconnects'),
      connector: { socket },
    } as unknown as EchoClient;
  }

  function hear(event = '.new.payment', name = 'news'): unknown[] {
    const heard: unknown[] = [];
    const payloads$ = TestBed.inject(LiveChannelClientService)
      .getPrivateChannel(name)
      .pipe(switchMap((channel) => channel.listen(event)));
    listeners.push(payloads$.subscribe((payload) => heard.push(payload)));
    return heard;
  }

  it('share one connection and one channel, and tell late listeners the last payload', async () => {
    const first = hear();
    send('.new.payment', 1);
    send('.new.payment', 2);
    const second = hear();
    send('.new.payment', 3);
    expect([first, second]).toEqual([
      [1, 2, 3],
      [2, 3],
    ]);
    listeners[0].unsubscribe();
    expect(wire).toEqual(['t1 connects to https://club.test', 't1 joins news']);
    listeners[1].unsubscribe();
    await new Promise((resolve) => setTimeout(resolve));
    expect(wire.slice(2)).toEqual(['t1 leaves news', 't1 disconnects']);
  });

  it('connect again with a new token, and join again what is still listened to', () => {
    hear('.a', 'left');
    const heard = hear();
    listeners[0].unsubscribe();
    wire.length = 0;
    login$.next(login('t1'));
    expect(wire).toEqual([]);
    login$.next(login('t2'));
    expect(wire).toEqual(['t2 connects to https://club.test', 't1 leaves news', 't1 disconnects', 't2 joins news']);
    send('.new.payment', 1);
    expect(heard).toEqual([1]);
  });

  it('stay connected in the background and after a logout, and connect again on the return to the app', () => {
    hear();
    wire.length = 0;
    login$.next(null);
    login$.next(login('t1'));
    wire.length = 0;
    isAppActive$.next(false);
    expect(wire).toEqual([]);
    isAppActive$.next(true);
    expect(wire[0]).toBe('t1 connects to https://club.test');
  });

  it('connect again when the signal returns', () => {
    hear();
    wire.length = 0;
    window.dispatchEvent(new Event('online'));
    expect(wire[0]).toBe('t1 connects to https://club.test');
  });

  it('find back after longer and longer pauses, and join anew whenever the connection stands', () => {
    vi.useFakeTimers();
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    isOnline = false;
    const heard = hear();
    vi.advanceTimersByTime(120_000);
    expect([wire, attempts]).toEqual([['t1 connects to https://club.test'], 6]);
    isOnline = true;
    vi.advanceTimersByTime(30_000);
    expect(wire.slice(1)).toEqual(['t1 joins news']);
    wire.length = 0;
    tell('disconnect');
    vi.advanceTimersByTime(5000);
    vi.useRealTimers();
    expect(wire).toEqual(['t1 leaves news', 't1 joins news']);
    send('.new.payment', 1);
    expect(heard).toEqual([1]);
  });

  it('forget the last payload of an event that is no longer listened to', () => {
    hear();
    send('.new.payment', 1);
    TestBed.inject(LiveChannelClientService)
      .getPrivateChannel('news')
      .subscribe((channel) => channel.stopListening('.new.payment'))
      .unsubscribe();
    expect(hear()).toEqual([]);
    send('.new.payment', 2);
    expect(hear()).toEqual([2]);
  });

  it('follow the acting member on the same connection', () => {
    const heard: unknown[] = [];
    TestBed.inject(MembersWsApiService).activeMemberNewPayment$.subscribe((payload) => heard.push(payload));
    session$.next(session(5));
    session$.next(session(7));
    send('.new.payment', 1);
    session$.next(session());
    expect(heard).toEqual([1]);
    expect(wire).toEqual([
      't1 connects to https://club.test',
      't1 joins club.1.member.5',
      't1 leaves club.1.member.5',
      't1 joins club.1.member.7',
      't1 leaves club.1.member.7',
    ]);
  });
});
