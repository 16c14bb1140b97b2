import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Season } from '@features/teams/records/season';

export class GameCompetition extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') source_type?: number | null;
  @Field('String') source_key?: string | null;
  @Field('String') name?: string | null;
  @Field('Number') season_id?: number | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field(Season) season?: Season | null;
}
