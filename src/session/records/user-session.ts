import { jwtDecode } from 'jwt-decode';
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { SessionUserAgent } from './session-user-agent';

interface TokenClaims {
  jti?: unknown;
  sub?: unknown;
  mid?: unknown;
  exp?: number;
  iat?: number;
}

/** A session at the gateway. One read from a token knows its ids and times only. */
export class UserSession extends BaseEntity {
  @Field('Number') id!: number;
  @Field('DateTime') expiration_at?: Date | null;
  @Field('String') client_ip?: string | null;
  @Field(SessionUserAgent) user_agent?: SessionUserAgent | null;
  @Field('Number') refresh_token_id?: number | null;
  @Field('Number') user_id?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('Date') created_at?: Date | null;
  @Field('Date') deleted_at?: Date | null;

  /** Null for a text that is no token. The gateway alone checks signatures and expiry. */
  static createFromJWT(token: string | null | undefined): UserSession | null {
    try {
      const { jti, exp, iat, sub, mid } = jwtDecode<TokenClaims>(token as string);
      const dates = { expiration_at: dateOfSeconds(exp), created_at: dateOfSeconds(iat) };
      return new UserSession({ id: jti, user_id: sub, member_id: mid, ...dates });
    } catch {
      return null;
    }
  }
}

function dateOfSeconds(seconds: number | undefined): Date | undefined {
  return seconds === undefined ? undefined : new Date(Math.trunc(seconds) * 1000);
}
