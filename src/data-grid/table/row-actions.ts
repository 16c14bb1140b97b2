import { type Observable, combineLatest, debounceTime, isObservable, map, of } from 'rxjs';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import type { DisabledAnswer } from '@session/permissions/objects-permissions.service';
import type { TableRowAction } from './table-row-action';

type Visibility = boolean | DisabledAnswer | null | undefined;

/** Whether a row has something to offer; its name and an action that only says why it is disabled don't count. */
export function isAnyTableRowActionVisible$<R>(
  actions: readonly TableRowAction<R>[] | null | undefined,
  row: R,
): Observable<boolean> {
  const answers = (actions ?? [])
    .filter(({ isHelpText }) => !isHelpText)
    .map((action) => isTableRowActionVisible(action, row));
  const streams = answers.filter((answer) => isObservable(answer));
  if (answers.includes(true) || !streams.length) return of(answers.includes(true));
  return combineLatest(streams).pipe(map((visibilities) => visibilities.includes(true)));
}

/** The entries of a row's menu, in the order of the actions. */
export function rowActionsToDropdownItems$<R>(
  row: R,
  actions: readonly TableRowAction<R>[],
  translate: (key: string) => string,
): Observable<DropdownItem[]> {
  if (!actions.length) return of([]);
  return combineLatest(
    actions.map((action) => {
      const visibility = isTableRowActionVisible(action, row);
      return combineLatest([
        isObservable(visibility) ? visibility : of(visibility),
        titleOf(action, row, translate),
      ]).pipe(
        debounceTime(0),
        map(([answer, title]) => toDropdownItem(action, row, title, answer)),
      );
    }),
  );
}

function isTableRowActionVisible<R>({ isVisible }: TableRowAction<R>, row: R): Visibility | Observable<Visibility> {
  return isVisible ? isVisible(row) : true;
}

function titleOf<R>(
  { title, title$ }: TableRowAction<R>,
  row: R,
  translate: (key: string) => string,
): Observable<string> {
  if (typeof title === 'string') return of(translate(title));
  return title$ ?? of(title?.(row) ?? '');
}

function toDropdownItem<R>(action: TableRowAction<R>, row: R, title: string, visibility: Visibility): DropdownItem {
  const { isHelpText, isDanger, routerLink, queryParams, routerLinkFragment } = action;
  const reason = typeof visibility === 'object' ? visibility?.disabledReason : null;
  return {
    // A phone has no tooltips that could tell the reason.
    title: reason ? `${title} – ${reason}` : title,
    isHelpText: isHelpText || !!reason,
    isDanger,
    isAvailable$: of(!!visibility),
    ...(routerLink
      ? { routerLink: () => routerLink(row), queryParams: queryParams?.(row), routerLinkFragment }
      : action.action && { action: () => action.action?.(row) }),
  };
}
