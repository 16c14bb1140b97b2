import { Injectable, inject } from '@angular/core';
import { EMPTY, type Observable, distinctUntilChanged, map, of, shareReplay, switchMap } from 'rxjs';
import { BaseAuthService } from '@core/platform/base-auth.service';
import type { CurrentSession } from '@session/records/current-session';
import { LiveChannelClientService } from './live-channel-client.service';
import type { PrivateLiveChannel } from './private-live-channel';

/** What happens to the acting member. */
@Injectable({ providedIn: 'root' })
export class MembersWsApiService {
  private readonly auth = inject(BaseAuthService);
  private readonly liveChannels = inject(LiveChannelClientService);

  /** Null while no member is acting. */
  readonly activeMemberChannel$: Observable<PrivateLiveChannel | null> = this.auth.isInitialized$.pipe(
    switchMap(() => this.auth.currentSession$),
    map(channelNameOf),
    distinctUntilChanged(),
    switchMap((name) => (name ? this.liveChannels.getPrivateChannel(name) : of(null))),
    shareReplay({ bufferSize: 1, refCount: true }),
  );

  readonly activeMemberNewBoardPost$ = this.listen('.new.board.post');
  readonly activeMemberNewPayment$ = this.listen('.new.payment');
  readonly activeMemberNewEvent$ = this.listen('.new.event');
  readonly activeMemberOldPayment$ = this.listen('.old.payment');
  readonly activeMemberOldEvent$ = this.listen('.old.event');

  private listen(eventName: string): Observable<unknown> {
    return this.activeMemberChannel$.pipe(switchMap((channel) => channel?.listen(eventName) ?? EMPTY));
  }
}

function channelNameOf(session: CurrentSession | null): string | null {
  const { club, active_member: member } = session ?? {};
  return club && member ? `club.${club.id}.member.${member.id}` : null;
}
