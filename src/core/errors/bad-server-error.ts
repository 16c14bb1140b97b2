/** Something other than the club's gateway has answered. */
export class BadServerError extends Error {
  constructor() {
    super('Bad Server');
  }
}
