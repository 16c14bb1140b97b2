import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class TrainingGroupMemberCounts extends BaseEntity {
  @Field('Number') players?: number | null;
  @Field('Number') organizers?: number | null;
}
