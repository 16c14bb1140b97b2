import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import type { AuthTokenKind } from '@core/platform/auth-tokens-storage';
import type { Club } from '@core/records/club';
import { ApiEnvironment } from '@session/records/api-environment';
import { LegacyStoredClub } from '@session/records/legacy-stored-club';
import { toStoredUser } from '@session/records/to-stored-user';
import { toUserInClub } from '@session/records/to-user-in-club';
import { UsedClub } from '@session/records/used-club';
import { UserInClub } from '@session/records/user-in-club';
import type { TokenAnswer } from '@session/records/token-answer';
import type { UserInClubId } from '@session/records/user-in-club-id';
import { type StoredClubEntry, type StoredClubs, TOKEN_KEY_FIELDS, TOKEN_KINDS, toClubEntry } from './stored-clubs';
import { StoredClubsService } from './stored-clubs.service';
import { StoredUserTokensService } from './stored-user-tokens.service';

export interface TokensUpdate {
  userInClub: UserInClub;
  tokens: TokenAnswer;
  memberId: number;
}

export interface UnpairOptions {
  clubUUID: string;
  /** Removes the logins too. */
  ignoreUsersInClubCheck?: boolean;
}

/**
 * The clubs that the phone is paired with, and the logins in them. They lie in the preferences; the texts of their
 * tokens never do, but in the secure storage.
 */
@Injectable({ providedIn: 'root' })
export class UsersInClubsService {
  private readonly clubs = inject(StoredClubsService);
  private readonly tokens = inject(StoredUserTokensService);
  private readonly errorHandler = inject(ErrorHandler);

  loadStoredClubs$(): Observable<LegacyStoredClub[]> {
    return this.clubs.read$((clubs) => Promise.all([...clubs.values()].map((entry) => this.readClub(entry))));
  }

  loadStoredUsedClubs$(): Observable<UsedClub[]> {
    return this.clubs.read$((clubs) => [...clubs.values()].map((entry) => new UsedClub(entry)));
  }

  getStoredUsersInClubs$(): Observable<UserInClub[]> {
    return this.loadStoredClubs$().pipe(
      map((clubs) => clubs.flatMap((club) => club.storedUsers.map((user) => toUserInClub(user, club)))),
    );
  }

  getStoredUserInClub$(id: UserInClubId): Observable<UserInClub | null> {
    return this.clubs.read$(async (clubs) => {
      const club = clubs.get(id.clubUUID);
      const entry = club?.users[id.userId];
      if (!entry) return null;
      const user = await this.tokens.read(entry);
      if (!user.refresh_token) this.reportMissingToken('Failed to load refresh token from secure storage.', id, clubs);
      return toUserInClub(user, new UsedClub(club));
    });
  }

  /** Adds or replaces a login. Its club is stored with it only when it is new here, see `storeUsedClub$`. */
  storeUserInClub$(userInClub: UserInClub): Observable<void> {
    const { id } = userInClub;
    return this.clubs.change$(async (clubs) => {
      if (!userInClub.refresh_token?.token) {
        this.reportMissingToken('Trying to store user without refresh token.', id, clubs);
      }
      const club = clubs.get(id.clubUUID) ?? toClubEntry(userInClub, {});
      const entry = await this.tokens.write(toStoredUser(userInClub), club.users[id.userId]);
      clubs.set(id.clubUUID, { ...club, users: { ...club.users, [id.userId]: entry } });
    });
  }

  /** Fails for a login that has been removed meanwhile: tokens that come late must not bring it back. */
  updateStoredUserInClubTokens$({ userInClub, tokens, memberId }: TokensUpdate): Observable<UserInClub> {
    const { clubUUID, userId } = userInClub.id;
    const updated = new UserInClub({
      ...userInClub,
      refresh_token: tokens.refresh_token ? { token: tokens.refresh_token } : userInClub.refresh_token,
      access_token: { token: tokens.access_token },
      member_id: memberId,
    });
    return this.clubs.change$(async (clubs) => {
      const users = clubs.get(clubUUID)?.users;
      if (!users?.[userId]) throw new Error('[ClubManager]: The login of the new tokens is no longer stored.');
      users[userId] = await this.tokens.write(toStoredUser(updated), users[userId]);
      return updated;
    });
  }

  /** Forgets one token of a login and keeps the login. */
  removeStoredToken$({ clubUUID, userId }: UserInClubId, kind: AuthTokenKind): Observable<void> {
    return this.clubs.change$((clubs) => {
      const entry = clubs.get(clubUUID)?.users[userId];
      delete entry?.[kind];
      delete entry?.[TOKEN_KEY_FIELDS[kind]];
    });
  }

  /** The club stays paired. */
  removeStoredUserInClub$({ clubUUID, userId }: UserInClubId): Observable<void> {
    return this.clubs.change$((clubs) => {
      delete clubs.get(clubUUID)?.users[userId];
    });
  }

  /**
   * Pairs a club and gives it as the phone has it. A web address, a code or an invitation can say anything of a club that is
   * here already: it stays as it is, and its logins go on at their gateway. Only a club without logins whose gateway nobody has
   * named yet, as after an invitation, has nothing to keep.
   */
  storeUsedClub$(usedClub: UsedClub): Observable<UsedClub> {
    const { club } = usedClub;
    return this.clubs.change$((clubs) => {
      const known = clubs.get(club.uuid);
      if (known && hasSomethingToKeep(known))
        return new UsedClub({ ...known, club: { ...club, ...(known.club as Partial<Club>) } });
      clubs.set(club.uuid, toClubEntry(usedClub, {}));
      return usedClub;
    });
  }

  /** What its own gateway says of a paired club: nobody else can change it. */
  updateUsedClub$(usedClub: UsedClub): Observable<void> {
    const { uuid } = usedClub.club;
    return this.clubs.change$((clubs) => {
      const known = clubs.get(uuid);
      if (known) clubs.set(uuid, toClubEntry(usedClub, known.users));
    });
  }

  /** Writes a club with the logins given; without `overrideStoredUsers` a paired club keeps those it has. */
  storeClub$(club: LegacyStoredClub, { overrideStoredUsers }: { overrideStoredUsers: boolean }): Observable<void> {
    const { uuid } = club.club;
    return this.clubs.change$(async (clubs) => {
      const known = clubs.get(uuid)?.users;
      const users = known && !overrideStoredUsers ? known : await this.writeUsers(club, known);
      clubs.set(uuid, toClubEntry(club, users));
    });
  }

  removeUsedClub$({ clubUUID, ignoreUsersInClubCheck }: UnpairOptions): Observable<void> {
    return this.clubs.change$((clubs) => {
      const club = clubs.get(clubUUID);
      if (!club) throw new Error("[ClubManager]: Provided club for deletion doesn't exist.");
      if (!ignoreUsersInClubCheck && Object.keys(club.users).length) {
        throw new Error('[ClubManager]: User still has active signings to the club.');
      }
      clubs.delete(clubUUID);
    });
  }

  private async readClub({ users, ...club }: StoredClubEntry): Promise<LegacyStoredClub> {
    const read: LegacyStoredClub['users'] = {};
    for (const [id, entry] of Object.entries(users)) Object.assign(read, { [id]: await this.tokens.read(entry) });
    return new LegacyStoredClub({ ...club, users: read });
  }

  private async writeUsers(club: LegacyStoredClub, known: StoredClubEntry['users'] = {}) {
    const entries: StoredClubEntry['users'] = {};
    for (const user of club.storedUsers) entries[user.id] = await this.tokens.write(user, known[user.id]);
    return entries;
  }

  private reportMissingToken(problem: string, userInClubId: UserInClubId, clubs: StoredClubs): void {
    const clubStorage = [...clubs].map(([clubUUID, { users }]) => ({
      clubUUID,
      users: Object.entries(users).map(([userId, entry]) => ({
        userId,
        tokens: TOKEN_KINDS.filter((kind) => !!entry[TOKEN_KEY_FIELDS[kind]]),
      })),
    }));
    const isStored = !!clubs.get(userInClubId.clubUUID)?.users[userInClubId.userId];
    this.errorHandler.handleError(new DebugError(`[ClubManager]: ${problem}`, { userInClubId, isStored, clubStorage }));
  }
}

const hasSomethingToKeep = ({ apiEnvironment, users }: StoredClubEntry): boolean =>
  !!new ApiEnvironment(apiEnvironment).environmentType || Object.keys(users).length > 0;
