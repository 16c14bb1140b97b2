import { ReportableError } from './reportable-error';

export interface RefusalDetails {
  /** For the user, in their language. */
  reason?: string;
  debugData?: unknown;
}

/** The member may not see what was asked for. Unhandled, it ends in a toast and on the first page. */
export class PermissionPolicyError extends ReportableError<RefusalDetails> {
  override name = 'PermissionPolicyError';

  constructor(reason?: string, debugData?: unknown) {
    super('New PermissionPolicy Error', { reason, debugData });
  }
}
