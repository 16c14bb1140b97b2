import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { sum } from '@core/lib/sum';

/** What the summaries of all events with a purpose count. Alternates are substitutes. */
export abstract class PurposeEventSummary extends BaseEntity {
  @Field('Number') confirmed?: number | null;
  @Field('Number') alternates_confirmed?: number | null;
  @Field('Number') declined?: number | null;
  @Field('Number') alternates_declined?: number | null;
  @Field('Number') denied?: number | null;
  @Field('Number') alternates_denied?: number | null;
  @Field('Number') attended?: number | null;
  @Field('Number') alternates_attended?: number | null;

  abstract readonly all_positive_attending: number;
  abstract readonly all_positive_alternates_attending: number;

  get all_confirmed(): number {
    return sum(this.confirmed, this.alternates_confirmed);
  }

  get all_declined(): number {
    return sum(this.declined, this.alternates_declined);
  }

  get all_denied(): number {
    return sum(this.denied, this.alternates_denied);
  }

  get all_attended(): number {
    return sum(this.attended, this.alternates_attended);
  }

  get all_alternates(): number {
    return sum(this.all_positive_alternates_attending, this.alternates_declined, this.alternates_denied);
  }
}
