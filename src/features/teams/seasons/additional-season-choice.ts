/** What season pickers offer beside a season. */
export enum AdditionalSeasonChoice {
  /** The teams of every active season. */
  allActiveSeasons = 'allActiveSeasons',
  /** The teams without a season. */
  noSeason = 'noSeason',
}
