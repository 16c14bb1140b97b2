import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Season } from '@features/teams/records/season';
import { GameCompetition } from './game-competition';
import { GameMatch } from './game-match';

/** A team as the federation knows it. */
export class GameTeam extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') season_id?: number | null;
  @Field('Number') source_type?: number | null;
  @Field('String') source_key?: string | null;
  @Field('String') name?: string | null;
  @Field('String') name_short?: string | null;
  @Field('String') name_abbrev?: string | null;
  @Field('String') logo_url?: string | null;
  @Field('String') club_key?: string | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field(Season) season?: Season | null;
  @Field([() => GameMatch]) home_game_matches?: GameMatch[] | null;
  @Field([() => GameMatch]) away_game_matches?: GameMatch[] | null;
  @Field([() => GameMatch]) game_matches?: GameMatch[] | null;
  @Field([GameCompetition]) game_competitions?: GameCompetition[] | null;
}
