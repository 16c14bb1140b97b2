/** The gateway has accepted a request and answered with nothing. */
export class EmptySecretariatRequestCreatedError extends Error {
  override readonly name = 'EmptySecretariatRequestCreatedError';
}
