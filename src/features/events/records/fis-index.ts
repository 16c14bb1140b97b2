import { Field } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { FisClub } from './fis-club';
import { FisSeason } from './fis-season';
import { FisTeam } from './fis-team';
import { FisValidity } from './fis-validity';

/** The club in one season of the federation's information system. */
export class FisIndex extends FisValidity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.fisIndex;

  @Field('Number') id!: number;
  @Field('String') fis_season_key?: string | null;
  @Field('String') fis_club_key?: string | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field(FisClub) fis_club?: FisClub | null;
  @Field(FisSeason) fis_season?: FisSeason | null;
  @Field([() => FisTeam]) fis_teams?: FisTeam[] | null;

  get formattedName(): string {
    return `${this.fis_club?.name ?? ''} - ${this.fis_season?.name ?? ''}`;
  }
}
