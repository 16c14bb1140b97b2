import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInUpdateFormat } from '@core/entity/field';

/** What stands on a team's notice board. It is replaced, never created. */
export class TeamBoardNotice extends BaseEntity {
  @Field('Number') team_id!: number;
  /** HTML, as somebody wrote it. */
  @FieldInUpdateFormat() @Field('String') content?: string | null;
  @FieldInUpdateFormat() @Field('Boolean') is_pinned?: boolean | null;
  @FieldInUpdateFormat() @Field('Boolean') is_visible?: boolean | null;
  @Field('Number') updated_by_user_id?: number | null;
  @Field('DateTime') content_updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
}
