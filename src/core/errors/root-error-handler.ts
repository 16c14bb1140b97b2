import { type ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { PARTIAL_ERROR_HANDLERS } from './partial-error-handlers.token';

/** Hears of every error that nobody else handles, and of failures that a service survives but wants known. */
@Injectable({ providedIn: 'root' })
export class RootErrorHandler implements ErrorHandler {
  /** The framework creates its error handler before everything that the partial handlers need. */
  private readonly injector = inject(Injector);

  handleError(error: unknown): void {
    void this.runErrorHandlers(error).catch((failure: unknown) => {
      console.error(error);
      console.error('Handling this error failed:', failure);
    });
  }

  async runErrorHandlers(error: unknown): Promise<void> {
    for (const handler of this.injector.get(PARTIAL_ERROR_HANDLERS)) {
      const { isFullyHandled } = await handler.handleError(error);
      if (isFullyHandled) return;
    }
  }
}
