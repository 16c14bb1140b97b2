import { createHash, createHmac } from 'node:crypto';
import { hostname } from 'node:os';
import { Refusal } from './refusal.ts';

/** What a token says. Ids as numbers, times in seconds. */
export interface Claims {
  /** Session */
  jti: number;
  /** User */
  sub: number;
  /** Member the token acts for; access tokens only. */
  mid?: number;
  club: number;
  kind: 'access' | 'refresh';
  /** Grows with every token, so that "all issued so far" can be told exactly. */
  serial: number;
  iat: number;
  exp: number;
}

/** Made of this machine and folder: a sign-in outlives a restart of the gateway, and nobody else can forge one. */
const KEY = createHash('sha256')
  .update(`${hostname()} ${import.meta.dirname}`)
  .digest();

const sign = (text: string): string => createHmac('sha256', KEY).update(text).digest('base64url');
const encode = (value: unknown): string => Buffer.from(JSON.stringify(value)).toString('base64url');

export function writeToken(claims: Claims): string {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${text}.${sign(text)}`;
}

/** The claims of a token that this gateway has signed; whether they still hold is decided elsewhere. */
export function readToken(token: string): Claims {
  const [head, payload, signature] = token.split('.');
  if (!head || !payload || !signature) throw new Refusal('InvalidToken');
  if (signature !== sign(`${head}.${payload}`)) throw new Refusal('InvalidTokenSignature');
  return JSON.parse(Buffer.from(payload, 'base64url').toString()) as Claims;
}
