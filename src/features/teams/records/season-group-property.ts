/** The season group's columns, as queries name them. */
export const SeasonGroupProperty = {
  id: 'id',
  name: 'name',
  is_default: 'is_default',
  updated_at: 'updated_at',
  created_at: 'created_at',
  deleted_at: 'deleted_at',
} as const;

/** What a query asks for as a relation. */
export const SeasonGroupRelation = { seasons_count: 'seasons_count' } as const;
