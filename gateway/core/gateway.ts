import { type IncomingMessage, type Server, type ServerResponse, createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type Club, clubs } from '../data/clubs.ts';
import { Answer } from './answer.ts';
import { Context } from './context.ts';
import { preferredLanguage } from './languages.ts';
import { LiveChannels } from './live-channels.ts';
import { Refusal } from './refusal.ts';
import { RequestLog } from './request-log.ts';
import { API, type Route, loadRoutes } from './routes.ts';
import { ScriptedAnswers } from './scripted-answers.ts';
import { SessionDesk } from './sessions.ts';
import { World } from './world.ts';

export interface GatewayOptions {
  /** 0 takes any free port. */
  port: number;
  /** Folder of the built app. */
  app: string;
  /** Told about each API address that nothing answers yet. */
  onMissing?: (request: string) => void;
}

/** What becomes of a request; `startGateway` hands it in. */
type Serve = (gateway: Gateway, request: IncomingMessage, response: ServerResponse) => Promise<void>;

/** One running gateway: its data, its routes and what tests have prepared. */
export class Gateway {
  readonly log = new RequestLog();
  readonly answers = new ScriptedAnswers();
  readonly live: LiveChannels;
  readonly options: GatewayOptions;
  world: World;
  desk: SessionDesk;
  private readonly server: Server;
  private readonly routes: Route[];

  static async start(options: GatewayOptions, serve: Serve): Promise<Gateway> {
    const routes = await loadRoutes();
    const server = createServer();
    await new Promise<void>((listening, failed) => {
      server.once('error', failed).listen(options.port, '127.0.0.1', listening);
    });
    return new Gateway(options, server, routes, serve);
  }

  private constructor(options: GatewayOptions, server: Server, routes: Route[], serve: Serve) {
    this.options = options;
    this.server = server;
    this.routes = routes;
    this.world = new World(this.port);
    this.desk = new SessionDesk(this.world);
    server.on('request', (request, response) => {
      // Whoever hangs up in the middle of a request gets no answer.
      serve(this, request, response).catch(() => response.destroy());
    });
    this.live = new LiveChannels(server, this.log, () => this);
  }

  get port(): number {
    return (this.server.address() as AddressInfo).port;
  }

  get url(): string {
    return `http://localhost:${this.port}`;
  }

  /** Everything as at the start. */
  reset(): void {
    this.live.isDown = false;
    this.live.hangUp();
    this.world = new World(this.port);
    this.desk = new SessionDesk(this.world);
    this.answers.clear();
    this.log.clear();
  }

  close(): Promise<void> {
    this.live.close();
    this.server.closeAllConnections();
    return new Promise((closed) => this.server.close(() => closed()));
  }

  /** The club whose own address that host is. */
  clubAt(host: string): Club | undefined {
    return this.world
      .records(clubs)
      .all()
      .find(({ domain_name }) => domain_name === host);
  }

  /** Answers a request to the API or the server path. */
  async answer(request: IncomingMessage, url: URL, content: Buffer): Promise<Answer> {
    const { method = 'GET', headers } = request;
    const host = headers.host ?? '';
    const path = url.pathname.replace(/\/{2,}/g, '/');
    const matching = this.routes.filter(({ pattern }) => pattern.test(path));
    const route = matching.find((one) => one.method === method);
    if (!route) {
      if (path.startsWith(API)) this.options.onMissing?.(`${method} ${path}`);
      throw new Refusal(matching.length ? 'MethodNotAllowed' : 'NotFound');
    }

    const club = this.askedClub(headers['club'], host);
    const token = (headers.authorization ?? '').replace(/^Bearer /, '');
    const context = new Context({
      world: this.world,
      desk: this.desk,
      live: this.live,
      club,
      holder: token && club ? this.holder(token, club, host) : undefined,
      host,
      path,
      params: decoded(route.pattern.exec(path)?.groups),
      search: url.searchParams,
      headers: headers as Record<string, string | undefined>,
      content,
      language: preferredLanguage(headers['accept-language']),
    });
    NEEDED[route.access](context);
    const result = await route.handle(context);
    if (result instanceof Answer) return result;
    return result === undefined ? new Answer(204) : new Answer(200, result);
  }

  private askedClub(header: unknown, host: string): Club | undefined {
    if (typeof header !== 'string') return this.clubAt(host);
    const [id, uuid] = header.split('/');
    const club = this.world.club(id);
    if (club?.uuid !== uuid) throw new Refusal('ClubNotFound');
    return club;
  }

  /** Tokens are worth something only at the gateway where the club lives. */
  private holder(token: string, club: Club, host: string): Context['holder'] {
    if (environmentOf(host, club) !== club.environment) throw new Refusal('InvalidTokenSignature');
    return this.desk.check(token, club);
  }
}

/** Reading it refuses whoever hasn't signed in far enough. */
const NEEDED: Record<Route['access'], (context: Context) => unknown> = {
  anyone: () => null,
  user: ({ session }) => session,
  member: ({ member }) => member,
};

/** Which gateway a host is; a club's own address belongs to the gateway of the club. */
export function environmentOf(host: string, club?: Club): Club['environment'] {
  if (host === club?.domain_name) return club.environment;
  return host.startsWith('staging.') ? 'staging' : host.startsWith('development.') ? 'development' : 'production';
}

const decoded = (groups: Record<string, string> = {}): Record<string, string> =>
  Object.fromEntries(Object.entries(groups).map(([name, value]) => [name, decodeURIComponent(value)]));
