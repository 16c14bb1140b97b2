import { type Observable, map, of } from 'rxjs';

/** Whose phone a crash report comes from. */
export type CrashReportUserData = Record<string, unknown>;

export interface ReportedLogin {
  user?: { id?: number; email?: string | null } | null;
  member_id?: number | null;
  club?: { uuid?: string | null; id?: number; name?: string | null; domain_name?: string | null } | null;
}

/** Takes the stream of the selected login, or nothing while the app doesn't know its logins yet. */
export function crashReportUserData(
  selectedUserInClub$: Observable<ReportedLogin | null | undefined> | null | undefined,
): Observable<CrashReportUserData> {
  return selectedUserInClub$?.pipe(map(describeLogin)) ?? of({ selectedUserInClub$: 'missing' });
}

function describeLogin(login: ReportedLogin | null | undefined): CrashReportUserData {
  if (!login) return { selectedUserInClub: 'missing' };
  const { user, member_id, club } = login;
  return {
    user: { id: user?.id, email: user?.email },
    member: { id: member_id },
    club: { uuid: club?.uuid, id: club?.id, name: club?.name, domain_name: club?.domain_name },
  };
}
