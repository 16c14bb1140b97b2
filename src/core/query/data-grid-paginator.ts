export type QueryParameters = Record<string, string | number | boolean>;

export interface PaginatorJson {
  page: number;
  items_per_page: number;
}

export class DataGridPaginator {
  static readonly defaultItemsCountPerPage = 25;

  isActive = false;
  /** Counted from 1 here, from 0 on the wire. */
  page = 1;
  perPage = DataGridPaginator.defaultItemsCountPerPage;
  forceTurnedOff = false;
  totalItems?: number;

  static createFromJSON(params: Readonly<Record<string, unknown>>): DataGridPaginator {
    const paginator = new DataGridPaginator();
    if (params['paginated']) {
      paginator.isActive = true;
      paginator.page = 1 + Number(params['page'] ?? 0);
      paginator.perPage = Number(params['items_per_page'] ?? paginator.perPage);
    } else if (params['paginated'] === 0) {
      paginator.forceTurnedOff = true;
    }
    return paginator;
  }

  static arePaginatorsSame(a: unknown, b: unknown): boolean {
    return (
      a instanceof DataGridPaginator &&
      b instanceof DataGridPaginator &&
      JSON.stringify(a.urlPaginatorData) === JSON.stringify(b.urlPaginatorData)
    );
  }

  /**
   * The page with which an endless list goes on after `loadedCount` items, and its size. Nothing is skipped; a few items
   * may come again, and the list drops them by id.
   */
  static calcPaginator(loadedCount: number, perPage: number): { perPage: number; nextPage: number } {
    const pages = Math.max(1, Math.floor(loadedCount / perPage));
    const even = loadedCount - (loadedCount % 2) || loadedCount;
    return { perPage: Math.floor(even / pages) || perPage, nextPage: loadedCount ? pages : 0 };
  }

  get urlPaginatorData(): QueryParameters {
    return {
      ...(this.page !== 1 && { page: this.page - 1 }),
      items_per_page: this.perPage,
      paginated: this.isActive ? 1 : 0,
    };
  }

  get paginatorDataJSON(): PaginatorJson {
    return { page: this.page - 1, items_per_page: this.perPage };
  }
}
