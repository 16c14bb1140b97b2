import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import { NumberRange } from '@core/values/number-range';
import { JerseyNumberType } from './jersey-number-type';
import { Season } from './season';
import { TeamAccessType } from './team-access-type';
import { TeamBase } from './team-base';
import { TeamConfiguration } from './team-configuration';
import { TeamGroup } from './team-group';
import { TeamMember } from './team-member';

export interface TeamMemberCounts {
  unique?: number | null;
  default?: number | null;
  organizers?: number | null;
}

const openRange = () => NumberRange.createEmpty().inCreateFormat;
const noConfiguration = () => TeamConfiguration.createEmpty().inCreateFormat;

/** A team with its wall, as its members see it. */
export class Team extends TeamBase {
  /** Null for a team without a season. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') season_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') web_url?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') color?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') icon_id?: string | null;
  /** Whom the roster takes; a code as in the member's `gender`. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') gender?: string | null;
  /** Whom the roster takes, by year of birth. */
  @FieldInCreateFormat(openRange) @FieldInUpdateFormat() @Field(NumberRange) birth_year_range?: NumberRange | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') trainings?: string | null;
  @FieldInCreateFormat('on') @FieldInUpdateFormat() @Field('String') training_plan_config?: string | null;
  @FieldInCreateFormat('show_individually')
  @FieldInUpdateFormat()
  @Field('String')
  games_display_config?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') order?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') image_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') image_description?: string | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') can_players_post?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') team_group_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') access_type?: TeamAccessType | null;
  @FieldInUpdateFormat() @Field('Number') source_team_id?: number | null;
  @FieldInUpdateFormat() @Field('Boolean') is_independent?: boolean | null;
  @Field(TeamGroup) team_group?: TeamGroup | null;
  /** The acting member's own place in the team. */
  @Field(() => TeamMember) team_member?: TeamMember | null;
  /** Posts on the wall that the acting member hasn't seen. */
  @Field('Number') my_unseen_posts_count?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') visible?: boolean | null;
  @Field('Boolean') board_notice_visible?: boolean | null;
  @Field('Boolean') board_notice_pinned?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') jersey_number_type?: JerseyNumberType | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') hide_team_members?: boolean | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') watch_attendance?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') prohibit_representatives?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') show_club_events?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') pin_to_sidebar?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') is_for_registration?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') show_club_documents?: boolean | null;
  /** The acting member belongs to the team. */
  @Field('Boolean') is_on_team?: boolean | null;
  @Field('Object') team_member_counts?: TeamMemberCounts | null;
  @FieldInCreateFormat(noConfiguration)
  @FieldInUpdateFormat()
  @Field(TeamConfiguration)
  configuration?: TeamConfiguration | null;
  @Field(Season) season?: Season | null;
  /** The season under which the team is listed. */
  @Field('Number') target_season_id?: number | null;
  /** The wall of the whole club. */
  @Field('Boolean') is_default_board?: boolean | null;
  @Field('Number') training_groups_count?: number | null;
  /** What holds once the club's settings have filled the gaps of the team's own. */
  @Field('Object') evaluated_configuration?: Partial<TeamConfiguration> | null;
  @Field('Boolean') running_in_not_active_season?: boolean | null;
  /** 0: none, 1: the next three, 2: those of the nearest day. */
  @FieldInCreateFormat(1) @FieldInUpdateFormat() @Field('Number') upcoming_events_visibility_type?: number | null;

  get isSquadAccessType(): boolean {
    return this.access_type === TeamAccessType.squad;
  }

  get isGroupAccessType(): boolean {
    return this.access_type === TeamAccessType.group;
  }

  get isEveryoneAccessType(): boolean {
    return this.access_type === TeamAccessType.everyone;
  }

  get hasJerseyNumberEnabled(): boolean {
    return this.isSquadAccessType && this.jersey_number_type === JerseyNumberType.On;
  }

  get hasRestrictions(): boolean {
    return !!(this.birth_year_range?.from || this.birth_year_range?.to || this.gender);
  }

  /** Listed under another season than its own. */
  get isDependent(): boolean {
    return this.season_id !== this.target_season_id;
  }

  get totalUniqueTeamMembersCount(): number {
    return this.team_member_counts?.unique ?? 0;
  }

  get accessTypeIconName(): IconName {
    if (this.team_member?.is_organizer) return 'team-member-is-organizer';
    if (this.team_member?.is_player) return 'team-member-is-assigned';
    return this.isSquadAccessType ? 'team-member-is-not-assigned' : 'team-member-is-not-assigned-multiple';
  }
}
