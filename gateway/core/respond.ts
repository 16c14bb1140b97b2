import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import type { Answer } from './answer.ts';

const EXPOSED = 'Server, Request-ID, Location, Content-Disposition';
const COMPRESSIBLE = /text|json|javascript|svg|manifest/;
const WORTH_COMPRESSING = 1000;

/** Compressed files of the app, so that each is packed once. */
const packed = new WeakMap<Buffer, Promise<Buffer>>();
const brotli = promisify(brotliCompress);
const zip = promisify(gzip);

/** What every answer carries: the app refuses answers that don't name this server. */
export function commonHeaders(response: ServerResponse): void {
  response.setHeader('Server', 'qor-tarnfold-backend');
  response.setHeader('Request-ID', crypto.randomUUID());
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Expose-Headers', EXPOSED);
}

export function answerPreflight(request: IncomingMessage, response: ServerResponse): void {
  response.writeHead(204, {
    'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
    'Access-Control-Max-Age': '600',
  });
  response.end();
}

export async function respond(request: IncomingMessage, response: ServerResponse, answer: Answer): Promise<void> {
  const content = toBuffer(answer.body);
  if (content && !Buffer.isBuffer(answer.body)) response.setHeader('Content-Type', 'application/json; charset=utf-8');
  for (const [name, value] of Object.entries(answer.headers)) if (value !== undefined) response.setHeader(name, value);
  response.statusCode = answer.status;
  if (!content) return void response.end();

  const accepted = String(request.headers['accept-encoding'] ?? '');
  const isWorthIt = content.length > WORTH_COMPRESSING && COMPRESSIBLE.test(String(response.getHeader('Content-Type')));
  const encoding = isWorthIt ? ['br', 'gzip'].find((name) => accepted.includes(name)) : undefined;
  const sent = encoding ? await pack(content, encoding) : content;
  if (encoding) response.setHeader('Content-Encoding', encoding).setHeader('Vary', 'Accept-Encoding');
  response.setHeader('Content-Length', sent.length);
  response.end(request.method === 'HEAD' ? undefined : sent);
}

function toBuffer(body: unknown): Buffer | undefined {
  if (body === undefined) return undefined;
  return Buffer.isBuffer(body) ? body : Buffer.from(JSON.stringify(body));
}

function pack(content: Buffer, encoding: string): Promise<Buffer> {
  let result = packed.get(content);
  if (!result) {
    const quality = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };
    result = encoding === 'br' ? brotli(content, quality) : zip(content);
    packed.set(content, result);
  }
  return result;
}
