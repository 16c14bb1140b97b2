import { SHORTEST_SEARCH } from './shortest-search';

export interface EmptyListMessages {
  noDataMessage?: string | null;
  /** In its place while something is searched for. */
  noDataAndEmptyFulltextMessage?: string | null;
}

/** The list's own words, or those of all lists. Before a text is long enough, nothing has been looked for. */
export function messageOfEmptyList(
  { noDataMessage, noDataAndEmptyFulltextMessage }: EmptyListMessages,
  searchText: string | null | undefined,
  translate: (key: string, variables?: Record<string, unknown>) => string,
): string {
  const ownMessage = (searchText && noDataAndEmptyFulltextMessage) || noDataMessage;
  if (ownMessage) return ownMessage;
  return searchText && searchText.length < SHORTEST_SEARCH
    ? translate('shared.forms/hints.search_is_too_short.val', { count: SHORTEST_SEARCH })
    : translate('shared/labels.no_record_found.val');
}
