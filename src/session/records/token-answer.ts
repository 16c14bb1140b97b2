import { BadServerError } from '@core/errors/bad-server-error';
import { isPlainRecord } from '@core/lib/is-plain-record';

/** New tokens of a login, as "auth/tokens" answers. */
export interface TokenAnswer {
  access_token: string;
  /** Absent when the old one stays in force. */
  refresh_token?: string | null;
}

/** An answer without a token fails: stored, it would cost the login the token that it has. */
export function readTokenAnswer(answer: unknown): TokenAnswer {
  if (!isPlainRecord(answer) || typeof answer['access_token'] !== 'string') throw new BadServerError();
  return answer as unknown as TokenAnswer;
}
