import { castToDate } from '@core/lib/cast-to-date';
import { castToNumber } from '@core/lib/cast-to-number';
import { nestedFactory } from '@core/lib/nested-factory';
import { ValueWithFormatted } from './value-with-formatted';

const readFormatted = nestedFactory(ValueWithFormatted);

/** Ready-made items of aggregation queries: the type that is sent with the reader of its result. Merge them to ask for several. */
export const AGGREGATION_TRANSFORMS = {
  sum: { sum: readFormatted },
  sumAsNumber: { sum: castToNumber },
  rate: { rate: readFormatted },
  avg: { avg: readFormatted },
  count: { count: castToNumber },
  min: { min: readFormatted },
  max: { max: readFormatted },
  minDate: { min: castToDate },
  maxDate: { max: castToDate },
} as const;
