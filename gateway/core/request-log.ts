import { type Filter, readFilters } from './list-query.ts';

/** One request as it came, and how it was answered. Live channels write here too, with methods of their own. */
export interface LoggedRequest {
  method: string;
  host: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string | undefined>;
  /** The JSON or text that was sent; of an upload only its size. */
  body: unknown;
  /** 0 when the connection was closed without an answer. */
  status: number;
  at: string;
  /** What the query parameter "filters" says. */
  filters?: Filter[];
}

const KEPT = 20_000;

/** Everything received since the last reset. */
export class RequestLog {
  private entries: LoggedRequest[] = [];

  all(): readonly LoggedRequest[] {
    return this.entries;
  }

  clear(): void {
    this.entries = [];
  }

  /** Notes a request at once; its status follows when it is answered. */
  add(request: Omit<LoggedRequest, 'at' | 'status' | 'filters'>): LoggedRequest {
    const filters = decoded(request.query.filters);
    const entry: LoggedRequest = { ...request, status: 0, at: new Date().toISOString(), ...(filters && { filters }) };
    this.entries.push(entry);
    if (this.entries.length > KEPT) this.entries.splice(0, KEPT / 10);
    return entry;
  }
}

function decoded(text: string | undefined): Filter[] | undefined {
  try {
    return text ? readFilters(text) : undefined;
  } catch {
    return undefined;
  }
}

export function loggedBody(content: Buffer, mimeType = ''): unknown {
  if (!content.length) return null;
  if (!/json|text|form/.test(mimeType)) return { bytes: content.length };
  const text = content.toString();
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return text;
  }
}
