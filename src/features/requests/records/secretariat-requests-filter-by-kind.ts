import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { SecretariatRequestState } from './secretariat-request-state';
import { SecretariatRequestStatus } from './secretariat-request-status';

export enum SecretariatRequestFilterKind {
  unhandled = 'unhandled',
  waitingForManagement = 'waitingForManagement',
  waitingForMember = 'waitingForMember',
}

const STATES: Partial<Record<SecretariatRequestFilterKind, SecretariatRequestState>> = {
  [SecretariatRequestFilterKind.waitingForManagement]: SecretariatRequestState.waitingForManagement,
  [SecretariatRequestFilterKind.waitingForMember]: SecretariatRequestState.waitingForMember,
};

/** Lays one wish after the other on top of a filter, each on a copy and without a trace of the one before. */
export function secretariatRequestsFilterByKind(
  baseFilter = new DataGridFilter(),
): (kind: SecretariatRequestFilterKind) => DataGridFilter {
  return (kind) => {
    const filter = baseFilter.clone({ preserveFiltersDefaultFlag: true });
    filter.removeFilter(['status']);
    filter.removeFilter(['state']);
    if (Object.values(SecretariatRequestFilterKind).includes(kind)) {
      filter.resolveFilter(['status'], FilterOperator.EQUAL, SecretariatRequestStatus.open, true);
      filter.resolveFilter(['state'], FilterOperator.EQUAL, STATES[kind], true);
    }
    filter.checkActiveFilters();
    return filter;
  };
}
