/** How an answer counts in the statistics. */
export enum AttendanceTypeMeaning {
  yes = 'yes',
  no = 'no',
  /** Neither coming nor missing. */
  none = 'none',
}
