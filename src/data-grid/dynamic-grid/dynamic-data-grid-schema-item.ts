import type { Issue } from '@kit/records/issue';

/** A column of a grid that the gateway describes. */
export interface DynamicDataGridSchemaItem {
  /** Also the field that the column sorts by. */
  key: string;
  /** Already translated. */
  label: string;
  hideLabel?: boolean;
  sortable?: boolean;
  /** The name of the values' type; it chooses their renderer. */
  type: string;
  issue?: Issue | null;
}
