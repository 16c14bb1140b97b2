import type { AbstractControl } from '@angular/forms';
import type { Observable } from 'rxjs';

/** What leave protection asks of a form. */
export interface SafelyDeactivatedForm {
  form?: Pick<AbstractControl, 'touched' | 'dirty'>;
  /** Of the dialog that shows the form. */
  getId?(): string | null;
  /** Decides in place of the usual question; the first value says whether the dialog may close. */
  dectivateFormFn$?(): Observable<boolean>;
}
