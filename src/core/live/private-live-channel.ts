import { type Observable, ReplaySubject } from 'rxjs';
import type { EchoClient } from './echo-client';

/** A private channel, joined when this is made. */
export class PrivateLiveChannel {
  readonly channel = this.client.private(this.channelName);
  private readonly openListeners = new Map<string, ReplaySubject<unknown>>();

  constructor(
    private readonly client: EchoClient,
    readonly channelName: string,
  ) {}

  /** The last payload of the event, if there was one since somebody first listened, and every one after it. */
  listen(eventName: string): Observable<unknown> {
    const known = this.openListeners.get(eventName);
    if (known) return known;
    const payloads$ = new ReplaySubject<unknown>(1);
    this.openListeners.set(eventName, payloads$);
    this.channel.listen(eventName, (payload: unknown) => payloads$.next(payload));
    return payloads$;
  }

  stopListening(eventName: string): void {
    this.openListeners.get(eventName)?.complete();
    this.openListeners.delete(eventName);
    this.channel.stopListening(eventName);
  }

  leave(): void {
    for (const payloads$ of this.openListeners.values()) payloads$.complete();
    this.openListeners.clear();
    this.client.leave(this.channelName);
  }
}
