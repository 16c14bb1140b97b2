/** The account asks for a one-time code where nobody can type one. */
export class OtpConsumerMissingError extends Error {
  override name = 'OtpConsumerMissingError';

  constructor() {
    super('You must provide an OTP consumer to use this feature');
  }
}
