import type { Issue } from '@kit/records/issue';

/** A column that may be shown. */
export interface SelectableCell {
  id: string;
  name: string;
  tags?: readonly { name: string }[];
  /** Such a column can't be chosen, and nothing can be saved while it is. */
  issue?: Issue | null;
}
