import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { TrainingGroupMemberCounts } from './training-group-member-counts';

/** Some members of a team who train together, such as "Goalkeepers". */
export class TrainingGroup extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.trainingGroup;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat() @Field('Number') team_id!: number;
  @FieldInCreateFormat(null) @Field('Number') order?: number | null;
  @Field('Number') team_members_count?: number | null;
  /** The ids of team members, not of members. */
  @Field('Array') team_members_ids?: number[] | null;
  @Field(TrainingGroupMemberCounts) team_members_count_detail?: TrainingGroupMemberCounts | null;
  @Field('Boolean') is_organizer?: boolean | null;
}
