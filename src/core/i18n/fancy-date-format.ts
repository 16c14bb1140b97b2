/** The ways in which the app writes a date; each language has its own pattern or rule for every one. */
export enum FancyDateFormat {
  systemDate = 'systemDate',
  systemTime = 'systemTime',
  systemDateTime = 'systemDateTime',
  fancyDate = 'fancyDate',
  fancyTime = 'fancyTime',
  fancyDateTime = 'fancyDateTime',
  /** "Tuesday, 5 January 2027", for those who listen. */
  spokenDate = 'spokenDate',
  year = 'year',
  reducedDate = 'reducedDate',
  dayName = 'dayName',
  dayNameShort = 'dayNameShort',
  yearWeek = 'yearWeek',
  /** Today, yesterday and tomorrow by name. */
  wiseDateTime = 'wiseDateTime',
  shortWiseDateTime = 'shortWiseDateTime',
  /** "in 4 days" */
  relativeTodayOffsetShort = 'relativeTodayOffsetShort',
  /** "2 hours ago" */
  relativeNowOffsetShort = 'relativeNowOffsetShort',
}

const FORMATS: readonly unknown[] = Object.values(FancyDateFormat);

export function isFancyDateFormat(value: unknown): value is FancyDateFormat {
  return FORMATS.includes(value);
}
