import type { RequestConfiguration, RequestOptions } from '@core/api/request-options';
import { isRequestOptionsConfig } from '@core/api/request-options';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { DataGridOptions } from '@core/query/data-grid-options';
import { EventRelation } from '../records/event-relation';

/** Events always come with the ids of their payment groups, which the answer choosers need. */
export function withPaymentGroupIds(
  requestOptions?: RequestOptions,
  joinedRelations: readonly string[] = [],
): RequestConfiguration {
  const configuration = isRequestOptionsConfig(requestOptions) ? requestOptions : { options: requestOptions };
  const options = configuration.options ?? new DataGridOptions();
  const relations = [...(options.withRelations ?? []), EventRelation.payment_group_ids];
  return {
    ...configuration,
    options: modifyDataGridOptions(
      options,
      withRelations(relations.filter((relation) => !joinedRelations.includes(relation))),
    ),
  };
}
