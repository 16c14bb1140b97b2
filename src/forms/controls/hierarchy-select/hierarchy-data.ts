import type { HierarchyEntity } from '@core/records/hierarchy-entity';

/** A record and those above it, from the top down. */
export interface HierarchyData {
  id: number;
  name?: string | null;
  ancestors?: readonly HierarchyEntity[] | null;
}
