import type { OutgoingHttpHeaders } from 'node:http';

/** What an endpoint gives back when a plain value (answered with 200) isn't enough. */
export class Answer {
  readonly status: number;
  readonly body: unknown;
  readonly headers: OutgoingHttpHeaders;

  constructor(status: number, body?: unknown, headers: OutgoingHttpHeaders = {}) {
    this.status = status;
    this.body = body;
    this.headers = headers;
  }
}

export const created = (body: unknown, headers?: OutgoingHttpHeaders): Answer => new Answer(201, body, headers);
export const noContent = (): Answer => new Answer(204);

export const bytes = (content: Buffer | string, mimeType: string, headers: OutgoingHttpHeaders = {}): Answer =>
  new Answer(200, Buffer.from(content), { 'Content-Type': mimeType, ...headers });
