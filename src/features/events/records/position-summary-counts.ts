import { Field } from '@core/entity/field';
import { SimpleEventSummaryCounts } from './simple-event-summary-counts';

export class PositionSummaryCounts extends SimpleEventSummaryCounts {
  @Field('Number') position_id?: number | null;
}
