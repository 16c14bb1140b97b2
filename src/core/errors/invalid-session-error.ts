export class InvalidSessionError extends Error {
  constructor() {
    super('Current Session is invalid');
  }
}
