import { HttpErrorResponse } from '@angular/common/http';

/** The gateway has no such record any more: somebody has deleted it, perhaps the same person on another phone. */
export const isGone = (failure: unknown): boolean => failure instanceof HttpErrorResponse && failure.status === 404;
