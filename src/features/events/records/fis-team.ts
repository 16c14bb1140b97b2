import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ManagementTeam } from '@features/teams/records/management-team';
import { TrainingGroup } from '@features/teams/records/training-group';
import { FisCompetition } from './fis-competition';
import { FisIndex } from './fis-index';
import { FisModules } from './fis-modules';

/** One of the club's teams in the federation's information system. */
export class FisTeam extends BaseEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.fisTeam;

  @Field('Number') id!: number;
  @Field('Number') fis_index_id?: number | null;
  @Field('String') key?: string | null;
  @Field('Number') fis_competition_id?: number | null;
  @Field('String') name?: string | null;
  @FieldInUpdateFormat() @Field('Boolean') is_sync?: boolean | null;
  @FieldInUpdateFormat() @Field('Object') sync_period?: unknown;
  @Field('DateTime') last_sync_at?: Date | null;
  @Field('DateTime') last_fail_at?: Date | null;
  @FieldInUpdateFormat() @Field('Number') event_type_id?: number | null;
  @FieldInUpdateFormat() @Field('Boolean') independent?: boolean | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @FieldInUpdateFormat() @Field('Array') team_ids?: number[] | null;
  @FieldInUpdateFormat() @Field('Array') training_group_ids?: number[] | null;
  @Field('String') profile_web_url?: string | null;
  @Field('String') profile_fis_url?: string | null;
  @Field(() => FisIndex) fis_index?: FisIndex | null;
  @Field([ManagementTeam]) teams?: ManagementTeam[] | null;
  @Field([TrainingGroup]) training_groups?: TrainingGroup[] | null;
  @Field(() => FisCompetition) fis_competition?: FisCompetition | null;
  @Field(FisModules) fis_modules?: FisModules | null;
}
