import type { Observable } from 'rxjs';

export interface ModalFormButton {
  type: 'action' | 'close' | 'submit';
  label$: Observable<string>;
  /** On the first submit button: the icon in the dialog's header, which submits as well. */
  icon?: string;
  /** For the type "action". */
  action?: () => void;
}
