export enum ConsentType {
  custom = 0,
  /** Asked of whoever registers. */
  memberRegistration = 1,
}
