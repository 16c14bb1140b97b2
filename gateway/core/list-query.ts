import { Refusal } from './refusal.ts';

export interface Filter {
  f: string[];
  o: string;
  v: unknown;
}

/** The query of a list, as every list endpoint understands it. */
export interface ListQuery {
  page: number;
  itemsPerPage: number;
  isPaginated: boolean;
  sort: string[];
  filters: Filter[];
  onlyDeleted: boolean;
  withDeleted: boolean;
  only: string[];
  except: string[];
  with: string[];
  search: string;
}

const names = (text: string | null): string[] => (text ? text.split(',').filter(Boolean) : []);

export function readListQuery(query: URLSearchParams): ListQuery {
  const itemsPerPage = query.get('items_per_page');
  return {
    page: Number(query.get('page') ?? 0),
    itemsPerPage: itemsPerPage === null ? 25 : Number(itemsPerPage),
    isPaginated: query.get('paginated') !== '0',
    sort: names(query.get('sort')),
    filters: readFilters(query.get('filters')),
    onlyDeleted: query.get('deleted') === '1',
    withDeleted: query.get('with_deleted') === '1',
    only: names(query.get('only')),
    except: names(query.get('except')),
    with: [...names(query.get('with')), ...names(query.get('embed'))],
    search: query.get('search') ?? query.get('suggest') ?? '',
  };
}

export function readFilters(text: string | null): Filter[] {
  if (!text) return [];
  try {
    const filters = JSON.parse(Buffer.from(text, 'base64').toString()) as Filter[];
    return filters.map(({ f, o, v }) => ({ f: [f].flat(), o, v }));
  } catch {
    throw new Refusal('BadRequest', { message: 'The filters are not a list in base64.' });
  }
}
