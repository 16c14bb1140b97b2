import type { IncomingMessage, Server as HttpServer } from 'node:http';
import { Server, type Socket } from 'socket.io';
import type { RequestLog } from './request-log.ts';
import type { SessionDesk } from './sessions.ts';
import type { World } from './world.ts';

interface Subscription {
  channel?: string;
  auth?: { headers?: Record<string, string | undefined> };
}

const PRIVATE = 'private-';

/** The websocket: private channels that only their owner may join, spoken as laravel-echo expects it. */
export class LiveChannels {
  private readonly io: Server;
  private readonly log: RequestLog;
  private readonly state: () => { world: World; desk: SessionDesk };
  /** Then nobody gets a connection. Who tries is noted. */
  isDown = false;

  constructor(server: HttpServer, log: RequestLog, state: () => { world: World; desk: SessionDesk }) {
    this.log = log;
    this.state = state;
    this.io = new Server(server, {
      cors: { origin: '*' },
      serveClient: false,
      allowRequest: (request, decide) => decide(null, !this.refuses(request)),
    });
    this.io.on('connection', (socket) => this.welcome(socket));
  }

  /** Sends an event to everybody on the channel; answers how many that were. */
  send(channel: string, event: string, payload: unknown): number {
    const room = PRIVATE + channel.replace(PRIVATE, '');
    this.io.to(room).emit(event.replace(/^\./, ''), room, payload);
    return this.io.sockets.adapter.rooms.get(room)?.size ?? 0;
  }

  /** Breaks all connections: phones that have gone without a word would count as listeners until theirs times out. */
  hangUp(): void {
    for (const { conn } of this.io.sockets.sockets.values()) conn.close(true);
  }

  close(): void {
    void this.io.close();
  }

  private refuses({ headers }: IncomingMessage): boolean {
    if (this.isDown)
      this.log.add({
        method: 'CONNECT',
        host: headers.host ?? '',
        path: '/socket.io/',
        query: {},
        headers: {},
        body: null,
      }).status = 503;
    return this.isDown;
  }

  private welcome(socket: Socket): void {
    this.note(socket, 'CONNECT', '/socket.io/');
    socket.on('subscribe', ({ channel = '', auth }: Subscription = {}) => {
      const headers = auth?.headers ?? {};
      const isAllowed = this.mayJoin(channel, headers);
      this.note(socket, 'SUBSCRIBE', channel, headers, isAllowed ? 200 : 403);
      if (isAllowed) void socket.join(channel);
      else socket.emit('subscription_error', channel, 403);
    });
    socket.on('unsubscribe', ({ channel = '' }: Subscription = {}) => {
      this.note(socket, 'UNSUBSCRIBE', channel);
      void socket.leave(channel);
    });
    socket.on('disconnect', () => this.note(socket, 'DISCONNECT', '/socket.io/'));
  }

  /** A channel such as "private-club.12.member.71" is open to the user who acts for that member. */
  private mayJoin(channel: string, headers: Record<string, string | undefined>): boolean {
    const [, clubId, kind, id] = /^private-club\.(\d+)\.(user|member)\.(\d+)$/.exec(channel) ?? [];
    const { world, desk } = this.state();
    const club = world.club(clubId);
    if (!club || headers['club'] !== clubId) return false;
    try {
      const { claims } = desk.check((headers['Authorization'] ?? '').replace('Bearer ', ''), club);
      return String(kind === 'user' ? claims.sub : claims.mid) === id;
    } catch {
      return false;
    }
  }

  private note(socket: Socket, method: string, path: string, headers = {}, status = 200): void {
    const host = socket.handshake.headers.host ?? '';
    this.log.add({ method, host, path, query: { socket: socket.id }, headers, body: null }).status = status;
  }
}
