/** Who belongs to a team. */
export enum TeamAccessType {
  squad = 'squad',
  group = 'group',
  everyone = 'everyone',
}
