import type { Params } from '@angular/router';
import type { Observable } from 'rxjs';
import type { RowAction } from '@session/permissions/permission-table-action';

/** Something to do with a row. `permissionTableAction` adds the right that it needs. */
export interface TableRowAction<R = unknown> extends RowAction<R> {
  /** A translation key, or a function that gives the text itself. */
  title?: string | ((row: R) => string);
  title$?: Observable<string>;
  /** Leaves the action out for all rows while it says no. */
  isAvailable$?: Observable<boolean>;
  /** Only a text. */
  isHelpText?: boolean;
  isDanger?: boolean;
  action?: (row: R) => void;
  /** Gives the path of a page; in place of an action. */
  routerLink?: (row: R) => string;
  queryParams?: (row: R) => Params;
  routerLinkFragment?: string;
}
