import type { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { BehaviorSubject, type Observable, defer, filter, finalize, firstValueFrom } from 'rxjs';
import { isChange } from './is-change';
import { isQuietRequest } from './quiet-request';

/** Knows what the user has sent and the gateway hasn't answered yet: a page that goes would take it along. */
@Injectable({ providedIn: 'root' })
export class ChangesUnderWayInterceptor implements HttpInterceptor {
  private readonly count = new BehaviorSubject(0);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!isChange(request) || isQuietRequest(request)) return next.handle(request);
    return defer(() => {
      this.count.next(this.count.value + 1);
      return next.handle(request).pipe(finalize(() => this.count.next(this.count.value - 1)));
    });
  }

  async whenAnswered(): Promise<void> {
    await firstValueFrom(this.count.pipe(filter((count) => !count)));
  }
}
