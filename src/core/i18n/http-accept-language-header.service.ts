import type { Observable } from 'rxjs';

/** Tells the gateway in which language to answer. */
export abstract class HttpAcceptLanguageHeaderService {
  abstract getHttpAcceptLanguageHeader(): Observable<string>;
}
