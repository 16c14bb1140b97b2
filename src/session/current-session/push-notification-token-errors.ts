import { ReportableError } from '@core/errors/reportable-error';

/** The gateway hasn't taken over whether this phone gets push messages. */
export abstract class PushNotificationTokenError extends ReportableError<{ original_error: unknown }> {
  constructor(
    override readonly name: string,
    readonly original_error: unknown,
  ) {
    super(name, { original_error });
  }
}

export class PushNotificationsRegisterFailedError extends PushNotificationTokenError {
  constructor(original_error: unknown) {
    super('PushNotificationsRegisterFailedError', original_error);
  }
}

export class PushNotificationsUnsubscribeFailedError extends PushNotificationTokenError {
  constructor(original_error: unknown) {
    super('PushNotificationsUnsubscribeFailedError', original_error);
  }
}
