import { resolve } from 'node:path';
import { collectionNamed } from '../../gateway/core/collection.ts';
import type { Gateway } from '../../gateway/core/gateway.ts';
import { startGateway } from '../../gateway/core/start-gateway.ts';
import type { LoggedRequest } from '../../gateway/core/request-log.ts';
import type { ScriptedAnswer } from '../../gateway/core/scripted-answers.ts';
import type { Club } from '../../gateway/data/clubs.ts';
import { users } from '../../gateway/data/users.ts';
import { findBuild } from '../../tools/builds.ts';

export const RIVERSIDE = 12;
export const HILLTOP = 34;

export interface Tokens {
  refresh_token: string;
  access_token?: string;
}

/** Which requests are meant: a method, and a piece of the path. */
export interface Wanted {
  method?: string;
  path?: string | RegExp;
  host?: string;
}

/** A gateway of the test's own on a free port, and the ways to steer it. */
export class DemoGateway {
  private readonly gateway: Gateway;

  static async start(app = findBuild()): Promise<DemoGateway> {
    return new DemoGateway(await startGateway({ port: 0, app: resolve(app) }));
  }

  private constructor(gateway: Gateway) {
    this.gateway = gateway;
  }

  get port(): number {
    return this.gateway.port;
  }

  get url(): string {
    return this.gateway.url;
  }

  close(): Promise<void> {
    return this.gateway.close();
  }

  reset(): void {
    this.gateway.reset();
  }

  club(id = RIVERSIDE): Club {
    const club = this.gateway.world.club(id);
    if (!club) throw new Error(`There is no club ${id}.`);
    return club;
  }

  /** What the gateway has received, oldest first. */
  requests({ method, path = '', host }: Wanted = {}): LoggedRequest[] {
    return this.gateway.log
      .all()
      .filter(
        (request) =>
          (!method || request.method === method) &&
          (!host || request.host.startsWith(host)) &&
          (typeof path === 'string' ? request.path.includes(path) : path.test(request.path)),
      );
  }

  /** Prepares an answer for the next matching requests. */
  answer(answer: ScriptedAnswer): void {
    this.gateway.answers.add(answer);
  }

  /** Nobody gets anything from it, by any way, until it recovers. */
  breakDown(answer: Omit<ScriptedAnswer, 'path'> = { status: 503 }): void {
    this.answer({ ...answer, path: '/api/', times: Infinity });
    this.gateway.live.isDown = true;
    this.gateway.live.hangUp();
  }

  /** Forgets the prepared answers: the gateway is well again. */
  recover(): void {
    this.gateway.answers.clear();
    this.gateway.live.isDown = false;
  }

  expireTokens(userId: number, kind: 'access' | 'refresh' = 'access'): void {
    this.gateway.desk.expire(userId, kind);
  }

  /** Merges into a record or creates it. */
  put(collection: string, id: string | number, changes: object, clubId = RIVERSIDE): void {
    this.gateway.world.records(collectionNamed(collection), this.club(clubId)).put(id, changes);
  }

  remove(collection: string, id: string | number, clubId = RIVERSIDE): void {
    this.gateway.world.records(collectionNamed(collection), this.club(clubId)).remove(id);
  }

  /** Sends a live event; answers how many clients got it. */
  send(channel: string, event: string, payload: object): number {
    return this.gateway.live.send(channel, event, payload);
  }

  /** The live connections break, as in a gap of the signal; the phones may connect again. */
  cutLiveChannels(): void {
    this.gateway.live.hangUp();
  }

  /** A sign-in as the app gets it, without its screens. */
  tokensFor(userId: number, memberId: number | null, clubId = RIVERSIDE): Tokens {
    const { desk, world } = this.gateway;
    const club = this.club(clubId);
    if (!world.records(users, club).get(userId)) throw new Error(`${club.name} has no user ${userId}.`);
    const session = desk.open(club, userId, memberId, { ip: '127.0.0.1', agent: 'journey' });
    return {
      refresh_token: desk.issue('refresh', club, session),
      ...(memberId && { access_token: desk.issue('access', club, session, memberId) }),
    };
  }
}
