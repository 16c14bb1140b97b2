import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { Season } from '@features/teams/records/season';

export class FisSeason extends BaseEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.fisSeason;

  @Field('String') key!: string;
  @Field('String') name?: string | null;
  /** The club's season that it stands for. */
  @FieldInUpdateFormat() @Field('Number') season_id?: number | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field(Season) season?: Season | null;

  get id(): string {
    return this.key;
  }
}
