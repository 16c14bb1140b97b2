import type { CurrentSession } from './records/current-session';

type Session = CurrentSession | null;

/** What a member has to do before the club's pages open. Administrators of the club have nothing to do. */
export function isDataCheckRequired(session: Session): boolean {
  return !!session?.active_member?.personal_data_check?.is_required && !isActingAsAdmin(session);
}

/** Required, and never done. */
export function isDataCheckPending(session: Session): boolean {
  const check = session?.active_member?.personal_data_check;
  return !!check?.is_required && !check.last_check_at;
}

export function areConsentsPending(session: Session): boolean {
  return (session?.unconfirmed_consents_count ?? 0) > 0 && !isActingAsAdmin(session);
}

export function isActingAsAdmin(session: Session): boolean {
  return !!session?.active_member?.is_admin;
}
