/** Which teams the lists of teams offer. */
export enum SidebarTeamsType {
  all = 0,
  onlyRelevant = 1,
}
