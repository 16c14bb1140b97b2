import { ReportableError } from '@core/errors/reportable-error';

/** Base of the errors around tokens. */
export class AuthError<T = unknown> extends ReportableError<T> {}

/** The gateway has issued new tokens, and the phone could not keep them. */
export class StoringUserTokensFailed extends AuthError {
  override name = 'StoringUserTokensFailed';
}
