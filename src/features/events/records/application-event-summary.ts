import { Field } from '@core/entity/field';
import { sum } from '@core/lib/sum';
import { PurposeEventSummary } from './purpose-event-summary';

/** The answers to an application, and to an organizing event. */
export class ApplicationEventSummary extends PurposeEventSummary {
  /** How many members may sign up. */
  @Field('Number') reach?: number | null;
  @Field('Number') total?: number | null;
  /** Signed up and not yet approved. */
  @Field('Number') attending?: number | null;
  @Field('Number') alternates_attending?: number | null;

  get all_attending(): number {
    return sum(this.attending, this.alternates_attending);
  }

  get all_positive_attending(): number {
    return this.all_attending + this.all_confirmed;
  }

  get all_positive_alternates_attending(): number {
    return sum(this.alternates_attending, this.alternates_confirmed);
  }
}
