import { ReportableError } from '@core/errors/reportable-error';
import type { UserInClubId, UserInClubReference } from '@session/records/user-in-club-id';

/** Base of the errors around stored clubs and logins. */
export class ClubManagerError<T = unknown> extends ReportableError<T> {}

export interface SelectingUserInClubFailure {
  userInClubId: UserInClubReference;
  reason: string;
  originalError?: unknown;
  /** What the phone does hold. */
  clubStorage?: { clubUUID: UserInClubId['clubUUID']; userIds: UserInClubId['userId'][] }[];
}

export class SelectingUserInClubFailedError extends ClubManagerError<SelectingUserInClubFailure> {
  override name = 'SelectingUserInClubFailedError';

  constructor(override readonly extra: SelectingUserInClubFailure) {
    super('SelectingUserInClubFailedError', extra);
  }

  /** The login is there, as far as anybody knows: the phone can't read it now. */
  get isUnreadable(): boolean {
    return !!this.extra.originalError;
  }
}
