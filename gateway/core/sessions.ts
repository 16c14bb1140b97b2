import type { Club } from '../data/clubs.ts';
import { users } from '../data/users.ts';
import { collection } from './collection.ts';
import { dateTimeText, now, secondsFromNow } from './dates.ts';
import { Refusal } from './refusal.ts';
import { type Claims, readToken, writeToken } from './tokens.ts';
import type { World } from './world.ts';

const ACCESS_SECONDS = 3600;
const REFRESH_SECONDS = 60 * 86_400;

/** One sign-in on one device. */
export interface Session {
  id: number;
  refresh_token_id: number;
  user_id: number;
  member_id: number | null;
  expiration_at: string;
  client_ip: string;
  user_agent: { value: string; browser: string; os: string; device_type: string };
  created_at: string;
  deleted_at: string | null;
}

export const sessions = collection<Session>('sessions');

/** How the tests want the gateway to hand out tokens; steered as the record "settings/tokens". */
interface TokenSettings {
  id: string;
  /** "once": a renewal brings a new refresh token and the old one no longer works. */
  refresh: 'reusable' | 'once';
}
const settings = collection<TokenSettings>('settings', () => [{ id: 'tokens', refresh: 'reusable' }]);

let serial = 0;
const nextSerial = (): number => (serial = Math.max(serial + 1, Date.now()));

/** Signs users in and out of one club and says whose token it is. */
export class SessionDesk {
  /** The last token of each user and kind that a test has declared expired. */
  private readonly expiredUpTo = new Map<string, number>();
  private readonly usedUp = new Set<number>();
  private readonly world: World;

  constructor(world: World) {
    this.world = world;
  }

  open(club: Club, userId: number, memberId: number | null, client: { ip: string; agent: string }): Session {
    const id = nextSerial();
    return this.world.records(sessions, club).add({
      id,
      refresh_token_id: id,
      user_id: userId,
      member_id: memberId,
      expiration_at: secondsFromNow(REFRESH_SECONDS),
      client_ip: client.ip,
      user_agent: { value: client.agent, browser: 'WebView', os: 'Android', device_type: 'phone' },
      created_at: now(),
      deleted_at: null,
    });
  }

  issue(kind: Claims['kind'], club: Club, session: Session, memberId?: number | null): string {
    const iat = Math.floor(Date.now() / 1000);
    return writeToken({
      jti: session.id,
      sub: session.user_id,
      ...(kind === 'access' && memberId ? { mid: memberId } : {}),
      club: club.id,
      kind,
      serial: nextSerial(),
      iat,
      exp: iat + (kind === 'access' ? ACCESS_SECONDS : REFRESH_SECONDS),
    });
  }

  /** A new pair of tokens; the refresh token comes only when the old one is used up. */
  renew(
    club: Club,
    claims: Claims,
    session: Session,
    memberId: number,
  ): { access_token: string; refresh_token?: string } {
    const access_token = this.issue('access', club, session, memberId);
    if (this.world.records(settings, club).get('tokens')?.refresh !== 'once') return { access_token };
    this.usedUp.add(claims.serial);
    return { access_token, refresh_token: this.issue('refresh', club, session) };
  }

  /** Everything issued so far to that user counts as expired. */
  expire(userId: number, kind: Claims['kind']): void {
    this.expiredUpTo.set(`${kind} ${userId}`, nextSerial());
  }

  /** The holder of a token, or the refusal that a real gateway would give. */
  check(token: string, club: Club): { claims: Claims; session: Session } {
    const claims = readToken(token);
    if (claims.club !== club.id) throw new Refusal('TokenMismatch');
    const isExpired =
      claims.exp * 1000 < Date.now() ||
      claims.serial <= (this.expiredUpTo.get(`${claims.kind} ${claims.sub}`) ?? 0) ||
      this.usedUp.has(claims.serial);
    if (isExpired) throw new Refusal(claims.kind === 'access' ? 'ExpiredAccessToken' : 'ExpiredRefreshToken');
    const session = this.world.records(sessions, club).get(claims.jti) ?? this.restore(claims, club);
    if (session.deleted_at) throw new Refusal('InactiveSession');
    if (!this.world.records(users, club).get(claims.sub)) throw new Refusal('InactiveUser');
    return { claims, session };
  }

  /** A sign-in from before the gateway's last restart. */
  private restore(claims: Claims, club: Club): Session {
    const session = this.open(club, claims.sub, claims.mid ?? null, { ip: '127.0.0.1', agent: '' });
    this.world.records(sessions, club).remove(session.id);
    const created_at = dateTimeText(new Date(claims.iat * 1000));
    return this.world.records(sessions, club).add({ ...session, id: claims.jti, created_at });
  }
}
