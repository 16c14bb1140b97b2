import { type IncomingHttpHeaders, request } from 'node:http';
import type { DemoGateway } from './demo-gateway.ts';
import { PEOPLE, type Person } from './sign-in.ts';

export interface WireAnswer {
  status: number;
  headers: IncomingHttpHeaders;
  /** The JSON, or the text when it is none. */
  body: unknown;
  bytes: Buffer;
}

export interface Question {
  body?: unknown;
  headers?: Record<string, string>;
  /** Without the port. */
  host?: string;
}

/** Asks the gateway without an app: "GET payments", or "GET /server/logo" for a full path. */
export function ask(gateway: DemoGateway, what: string, { body, headers, host }: Question = {}): Promise<WireAnswer> {
  const [method, path] = what.split(' ');
  const content = body === undefined || Buffer.isBuffer(body) ? body : JSON.stringify(body);
  return new Promise((resolve, reject) => {
    const sent = request(
      {
        host: '127.0.0.1',
        port: gateway.port,
        method,
        path: path.startsWith('/') ? path : `/api/v2/${path}`,
        headers: { Host: `${host ?? 'localhost'}:${gateway.port}`, 'Content-Type': 'application/json', ...headers },
      },
      (answer) => {
        const parts: Buffer[] = [];
        answer.on('data', (part: Buffer) => parts.push(part));
        answer.on('end', () => {
          const bytes = Buffer.concat(parts);
          resolve({ status: answer.statusCode ?? 0, headers: answer.headers, body: parsed(bytes), bytes });
        });
      },
    );
    sent.on('error', reject);
    sent.end(content);
  });
}

/** The headers of somebody who has signed in. */
export function as(gateway: DemoGateway, person: Person, memberId = PEOPLE[person].memberId): Record<string, string> {
  const { id, clubId } = PEOPLE[person];
  const { access_token } = gateway.tokensFor(id, memberId, clubId);
  return { ...clubHeader(gateway, clubId), Authorization: `Bearer ${access_token}` };
}

export function clubHeader(gateway: DemoGateway, clubId?: number): { Club: string } {
  const { id, uuid } = gateway.club(clubId);
  return { Club: `${id}/${uuid}` };
}

export const encodeFilters = (...filters: [field: string, operator: string, value: unknown][]): string =>
  Buffer.from(JSON.stringify(filters.map(([f, o, v]) => ({ f: [f], o, v }))))
    .toString('base64')
    .replace(/=+$/, '');

function parsed(bytes: Buffer): unknown {
  const text = bytes.toString();
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return text;
  }
}
