import type { Observable } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import type { ComponentParams } from '@kit/dynamic-content/dynamic-component-data';

/** A row of a value list: a label and a value. */
export interface DynamicValueListItem {
  /** How the value is shown: a key of the list's `dynamicContentValues`. */
  type: string;
  label$: Observable<string>;
  /** To the left of the value when absent. */
  labelPosition?: 'left' | 'bottom';
  /** The inputs of the value's component, `value` among them. */
  params: ComponentParams;
  /** Makes a button of the row. */
  action?: () => void;
  /** At the end of the row; a row with an action has a chevron there by default. */
  iconName?: IconName;
  /** False keeps a tap from selecting the whole value. */
  isCopiable?: boolean;
  /** Rows without a value are left out, unless this is set. */
  isEmptyValueVisible?: boolean;
  isAvailable$?: Observable<boolean>;
}
