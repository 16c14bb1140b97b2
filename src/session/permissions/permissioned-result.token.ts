import { InjectionToken } from '@angular/core';
import type { BehaviorSubject } from 'rxjs';
import type { DisabledAnswer } from './objects-permissions.service';

/** Null until the answer is known. What is not allowed and has no reason isn't shown, so there is no false. */
export type PermissionedResult = true | DisabledAnswer | null;

/** Tells the buttons, links and controls inside a `qorPermissioned` block whether they may be used. */
export const PERMISSIONED_DIRECTIVE_RESULT$ = new InjectionToken<BehaviorSubject<PermissionedResult>>(
  'PERMISSIONED_DIRECTIVE_RESULT$',
);
