import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

const COUNTS = [
  'total_count',
  'total_expected',
  'expected_confirmed',
  'expected_declined',
  'other_confirmed',
  'other_declined',
] as const;

/** How a group of people has answered. The expected ones belong to the event's teams. */
export class SimpleEventSummaryCounts extends BaseEntity {
  @Field('Number') total_count!: number;
  @Field('Number') total_expected!: number;
  @Field('Number') expected_confirmed!: number;
  @Field('Number') expected_declined!: number;
  @Field('Number') other_confirmed!: number;
  @Field('Number') other_declined!: number;

  constructor(data?: unknown) {
    super(data);
    for (const name of COUNTS) this[name] ??= 0;
  }

  get all_confirmed(): number {
    return this.expected_confirmed + this.other_confirmed;
  }

  get all_declined(): number {
    return this.expected_declined + this.other_declined;
  }

  /** A fraction, as is the next one. */
  get expected_attendance_percentage(): number {
    return this.total_expected / this.total_count;
  }

  get attended_attendance_percentage(): number {
    return this.all_confirmed / this.total_count;
  }

  get expected_without_reaction(): number {
    return this.total_expected - (this.expected_confirmed + this.expected_declined);
  }
}
