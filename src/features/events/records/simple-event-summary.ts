import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { PositionSummaryCounts } from './position-summary-counts';
import { SimpleEventSummaryCounts } from './simple-event-summary-counts';
import { TrainerRoleSummaryCounts } from './trainer-role-summary-counts';

/** The answers to a training or another event without a purpose. */
export class SimpleEventSummary extends BaseEntity {
  @Field(SimpleEventSummaryCounts) total!: SimpleEventSummaryCounts | null;
  @Field(SimpleEventSummaryCounts) players!: SimpleEventSummaryCounts | null;
  @Field(SimpleEventSummaryCounts) organizers!: SimpleEventSummaryCounts | null;
  @Field([PositionSummaryCounts]) positions!: PositionSummaryCounts[];
  @Field([TrainerRoleSummaryCounts]) trainer_roles!: TrainerRoleSummaryCounts[];

  constructor(data?: unknown) {
    super(data);
    this.total ??= null;
    this.players ??= null;
    this.organizers ??= null;
    this.positions ??= [];
    this.trainer_roles ??= [];
  }
}
