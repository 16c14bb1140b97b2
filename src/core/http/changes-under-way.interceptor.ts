import type { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { BehaviorSubject, type Observable, defer, filter, finalize, firstValueFrom } from 'rxjs';
import { isChange } from './is-change';
import { isQuietRequest } from './quiet-request';

/** Knows what the user has sent and the gateway hasn't answered yet: a page that goes would take it along. */
@Injectable({ providedIn: 'root' })
export class ChangesUnderWayInterceptor implements HttpInterceptor {
  private readonly waiting = new BehaviorSubject<readonly object[]>([]);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const answer$ = next.handle(request);
    return isChange(request) && !isQuietRequest(request) && !isForTokens(request) ? this.follow(answer$) : answer$;
  }

  /** For a change that isn't over with its request: when the answer gets lost, somebody looks what the gateway holds. */
  follow<T>(change$: Observable<T>): Observable<T> {
    return defer(() => {
      const change = {};
      this.waiting.next([...this.waiting.value, change]);
      return change$.pipe(finalize(() => this.waiting.next(this.waiting.value.filter((one) => one !== change))));
    });
  }

  async whenAnswered(): Promise<void> {
    await firstValueFrom(this.waiting.pipe(filter(({ length }) => !length)));
  }

  /** The login has ended, and they wait for what follows: that must not wait for them. */
  giveUp(): void {
    this.waiting.next([]);
  }
}

/** Nobody has sent that, and whoever keeps the tokens is waited for as well. */
const isForTokens = ({ url }: HttpRequest<unknown>): boolean => url.endsWith('/auth/tokens');
