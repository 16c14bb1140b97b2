import type { Club } from '../data/clubs.ts';
import { type Member, members } from '../data/members.ts';
import { type User, users } from '../data/users.ts';
import type { Collection, Identified, Records } from './collection.ts';
import { type Body, readJson } from './json-body.ts';
import type { Language } from './languages.ts';
import { type ListQuery, readListQuery } from './list-query.ts';
import type { LiveChannels } from './live-channels.ts';
import { Refusal, invalid } from './refusal.ts';
import { REQUIRED } from './required-text.ts';
import type { Session, SessionDesk } from './sessions.ts';
import type { Claims } from './tokens.ts';
import type { World } from './world.ts';

export interface Asked {
  world: World;
  desk: SessionDesk;
  live: LiveChannels;
  /** The club that the request names, by its header or by the host. */
  club?: Club;
  /** The bearer, already checked. */
  holder?: { claims: Claims; session: Session };
  host: string;
  path: string;
  params: Record<string, string>;
  search: URLSearchParams;
  headers: Record<string, string | undefined>;
  content: Buffer;
  language: Language;
}

/**
 * One request, as an endpoint sees it. Whatever an endpoint reads has to be there: reading `member` without a signed-in
 * member answers the request with the fitting refusal.
 */
export class Context {
  readonly world: World;
  readonly desk: SessionDesk;
  readonly live: LiveChannels;
  readonly params: Record<string, string>;
  readonly search: URLSearchParams;
  readonly headers: Record<string, string | undefined>;
  readonly host: string;
  readonly path: string;
  /** The raw body: for uploads. */
  readonly content: Buffer;
  readonly language: Language;
  readonly holder: Asked['holder'];
  private readonly askedClub?: Club;

  constructor(asked: Asked) {
    this.world = asked.world;
    this.desk = asked.desk;
    this.live = asked.live;
    this.params = asked.params;
    this.search = asked.search;
    this.headers = asked.headers;
    this.host = asked.host;
    this.path = asked.path;
    this.content = asked.content;
    this.language = asked.language;
    this.holder = asked.holder;
    this.askedClub = asked.club;
  }

  get club(): Club {
    if (!this.askedClub) throw new Refusal('ClubNotFound');
    return this.askedClub;
  }

  /** The records of this club. */
  readonly records = <T extends Identified>(collection: Collection<T>): Records<T> =>
    this.world.records(collection, collection.isShared ? undefined : this.club);

  /** One record, or 404. */
  readonly record = <T extends Identified>(collection: Collection<T>, id: unknown): T => {
    const record = this.records(collection).get(id);
    if (!record) throw new Refusal('NotFound');
    return record;
  };

  get session(): Session {
    if (!this.holder) throw new Refusal('MissingToken');
    return this.holder.session;
  }

  get user(): User {
    return this.record(users, this.session.user_id);
  }

  /** Whom the user acts for; absent with a refresh token, and before a member is chosen. */
  get activeMember(): Member | undefined {
    return this.records(members).get(this.holder?.claims.mid);
  }

  get member(): Member {
    if (this.holder?.claims.kind === 'refresh') throw new Refusal('WrongGuard');
    const member = this.membersOf(this.user).find(({ id }) => id === this.activeMember?.id);
    if (!member) throw new Refusal('NoActiveMember');
    return member;
  }

  /** For whom somebody may act: nobody for those who have been deactivated. */
  membersOf({ member_ids }: User): Member[] {
    const all = member_ids.map((id) => this.records(members).get(id));
    return all.filter((member) => member !== undefined).filter(({ deleted_at }) => !deleted_at);
  }

  get list(): ListQuery {
    return readListQuery(this.search);
  }

  get body(): Body {
    return readJson(this.content);
  }

  /** The body, once all these fields are filled in. */
  readonly filled = (...fields: string[]): Body => {
    const { body } = this;
    const missing = fields.filter((field) => body[field] === undefined || body[field] === null || body[field] === '');
    if (missing.length) {
      throw invalid(Object.fromEntries(missing.map((field) => [field, REQUIRED[this.language]])));
    }
    return body;
  };
}
