import type { Observable } from 'rxjs';

/** Something to do with all checked rows of a grid. */
export interface DataGridBulkAction {
  /** A translation key, or a text that is already translated. */
  title: string;
  /** Each value of the stream counts as a success; one that ends without any means that the user turned away. */
  action: (ids: number[]) => Observable<unknown>;
  isDanger?: boolean;
}
