import type { Observable } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';

export interface ModalFormButton {
  type: 'action' | 'close' | 'submit';
  label$: Observable<string>;
  /** On the first submit button: the icon in the dialog's header, which submits as well. An empty name shows none. */
  icon?: IconName | '';
  /** For the type "action". */
  action?: () => void;
}
