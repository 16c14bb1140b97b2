import { type DataGridModifier, withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';

/** The key under which the drafts of a team's posts are kept. */
export const postCustomId = (teamId: number): string => `posts/${teamId}`;

export const postDraftTeamFilter = (teamId: number): DataGridModifier =>
  withFilter('custom_id', FilterOperator.EQUAL, postCustomId(teamId));
