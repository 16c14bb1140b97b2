import { Field } from '@core/entity/field';
import { sum } from '@core/lib/sum';
import { PurposeEventSummary } from './purpose-event-summary';

export class NominationEventSummary extends PurposeEventSummary {
  @Field('Number') total?: number | null;
  /** Nominated and without an answer. */
  @Field('Number') nominated?: number | null;
  @Field('Number') alternates_nominated?: number | null;

  get all_nominated(): number {
    return sum(this.nominated, this.alternates_nominated);
  }

  get all_positive_attending(): number {
    return this.all_nominated + this.all_confirmed;
  }

  get all_positive_alternates_attending(): number {
    return sum(this.alternates_nominated, this.alternates_confirmed);
  }
}
