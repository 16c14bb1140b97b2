import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { DateRange } from '@core/values/date-range';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** A season of the club; teams belong to one. */
export class Season extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.season;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  /** Each season group has one active season. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') season_group_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(DateRange) range?: DateRange | null;
  /** Members may ask to join a team of this season. */
  @FieldInCreateFormat(false)
  @FieldInUpdateFormat()
  @Field('Boolean')
  allow_members_team_selection?: boolean | null;
  @Field('Number') teams_count?: number | null;
  @Field('Boolean') is_constrained?: boolean | null;

  /** Whether it begins later. */
  isAfter(other: Season): boolean {
    return !!this.range?.from && !!other.range?.from && this.range.from > other.range.from;
  }
}
