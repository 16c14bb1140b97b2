import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { FisSeason } from './fis-season';
import { FisTeam } from './fis-team';

export class FisCompetition extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') key?: string | null;
  @Field('String') fis_season_key?: string | null;
  @Field('String') name?: string | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field(FisSeason) fis_season?: FisSeason | null;
  @Field([() => FisTeam]) fis_teams?: FisTeam[] | null;
}
