import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { GameCompetition } from './game-competition';
import { GameTeam } from './game-team';

const LINKS = ['report_link', 'online_link', 'video_link', 'stats_link'] as const;

export type GameMatchLinks = Partial<Record<(typeof LINKS)[number], string>>;

/** What the federation knows about the match that an event stands for. */
export class GameMatch extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') game_competition_id?: number | null;
  @Field('Number') source_type?: number | null;
  @Field('String') code?: string | null;
  @Field('String') organizer_name?: string | null;
  @Field('String') result?: string | null;
  @Field('String') additional_result?: string | null;
  @Field('String') full_result?: string | null;
  @Field('String') online_link?: string | null;
  @Field('String') stats_link?: string | null;
  @Field('String') video_link?: string | null;
  @Field('String') report_link?: string | null;
  @Field('Number') home_game_team_id?: number | null;
  @Field('Number') away_game_team_id?: number | null;
  @Field('String') round?: string | null;
  @Field('Boolean') is_sync?: boolean | null;
  @Field('DateTime') last_change_at?: Date | null;
  @Field('DateTime') valid_till?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field(GameCompetition) game_competition?: GameCompetition | null;
  @Field(() => GameTeam) home_game_team?: GameTeam | null;
  @Field(() => GameTeam) away_game_team?: GameTeam | null;

  get availableLinks(): GameMatchLinks {
    return Object.fromEntries(LINKS.filter((name) => this[name]).map((name) => [name, this[name]]));
  }

  get hasAvailableLinks(): boolean {
    return LINKS.some((name) => this[name]);
  }
}
