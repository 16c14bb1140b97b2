import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Club } from '@core/records/club';
import { User } from '@core/values/user';
import { Member } from '@features/members/records/member';
import { MemberRepresentative } from '@features/members/records/member-representative';
import { SessionCovidInfectivity } from '@features/members/records/session-covid-infectivity';
import type { SessionConfiguration } from './session-configuration';
import { SessionPermissions } from './session-permissions';

/** Who is signed in to the selected club, and for whom they act. */
export class CurrentSession extends BaseEntity {
  /** Absent when the tokens are no longer valid. */
  @Field(User) user?: User | null;
  /** Absent until a member has been chosen. */
  @Field(() => Member) active_member?: Member | null;
  @Field(() => MemberRepresentative) representative?: MemberRepresentative | null;
  /** For whom the user may act. */
  @Field([() => Member]) members?: Member[] | null;
  /** Absent when the gateway gave no answer at all. */
  @Field(() => Club) club?: Club | null;
  @Field(SessionPermissions) permissions?: SessionPermissions | null;
  @Field('Number') unread_notifications_count?: number | null;
  @Field('Number') unconfirmed_consents_count?: number | null;
  @Field(() => SessionCovidInfectivity) covid_infectivity?: SessionCovidInfectivity | null;
  @Field('Object') configuration?: SessionConfiguration | null;
  /** The gateway that serves the club; see `ApiEnvironmentType`. */
  @Field('String') environment?: string | null;

  get canSwitchMember(): boolean {
    return (this.members?.length ?? 0) > 1 || !!this.user?.is_admin;
  }
}
