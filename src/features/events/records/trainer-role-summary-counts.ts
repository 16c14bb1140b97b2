import { Field } from '@core/entity/field';
import { SimpleEventSummaryCounts } from './simple-event-summary-counts';

export class TrainerRoleSummaryCounts extends SimpleEventSummaryCounts {
  @Field('Number') trainer_role_id?: number | null;
}
