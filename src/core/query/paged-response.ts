export interface PagedMeta {
  item_count: number;
  current_page: number;
  items_per_page: number;
  page_count: number;
}

/** A list answer of the gateway. */
export interface PagedResponse<T = unknown> {
  data: T[];
  meta: PagedMeta;
}

export const emptyPagedResponse: PagedResponse<never> = {
  data: [],
  meta: { item_count: 0, current_page: 0, items_per_page: 0, page_count: 0 },
};
