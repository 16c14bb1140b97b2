import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ValueWithFormatted } from '@core/values/value-with-formatted';
import { Member } from '@features/members/records/member';
import { PlayerPosition } from '@features/members/records/player-position';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { isEligiblePlayer } from './is-eligible-player';
import { Team } from './team';
import { TeamBase } from './team-base';
import { TeamMemberRewardType } from './team-member-reward-type';
import { TrainerRole } from './trainer-role';

/** One member's place in one team: as a player, on the staff, or both. */
export class TeamMember extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.teamMember;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @Field('Number') team_id!: number;
  @FieldInCreateFormat() @Field('Number') member_id!: number;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') dress_number?: string | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') player_visible_on_web?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') organizer_visible_on_web?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_player?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_organizer?: boolean | null;
  /** This is the member's main team. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_default?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') trainer_role_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') position_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') player_image_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') organizer_image_id?: number | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') event_attendance_expected?: boolean | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') is_visible?: boolean | null;
  @Field('DateTime') deleted_at?: Date | null;
  @Field(() => Team) team?: Team | null;
  @Field(() => Member) member?: Member | null;
  @Field(TrainerRole) trainer_role?: TrainerRole | null;
  @Field(PlayerPosition) position?: PlayerPosition | null;
  @Field(PlayerPosition) real_position?: PlayerPosition | null;
  @Field(TeamBase) member_default_team?: TeamBase | null;
  @Field([TeamBase]) member_default_teams?: TeamBase[] | null;
  @Field('DateTime') last_board_view_at?: Date | null;
  @Field('Number') payments_unpaid_count?: number | null;
  @Field('Number') payments_after_maturity_count?: number | null;
  @Field('Number') payments_count?: number | null;
  @FieldInCreateFormat(TeamMemberRewardType.none)
  @FieldInUpdateFormat()
  @Field('Number')
  reward_type?: TeamMemberRewardType | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') reward_member_account_id?: number | null;
  @FieldInCreateFormat(null)
  @FieldInUpdateFormat()
  @Field(ValueWithFormatted)
  reward_amount?: ValueWithFormatted | null;

  /** Whether the team's restrictions let the member play; false while one of the two is unknown. */
  readonly isMemberValidPlayer: boolean;

  constructor(data?: unknown) {
    super(data);
    this.isMemberValidPlayer = !!this.member && !!this.team && isEligiblePlayer(this.member, this.team);
  }

  get hasDressNumber(): boolean {
    return !!this.dress_number;
  }
}
