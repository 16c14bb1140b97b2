/** Which of a team's upcoming events its wall shows. */
export enum UpcomingEventsType {
  nextThree = 0,
  /** All on the first day within a week that has any. */
  nearestDay = 1,
}

const TYPES: Partial<Record<number, UpcomingEventsType | null>> = {
  0: null,
  1: UpcomingEventsType.nextThree,
  2: UpcomingEventsType.nearestDay,
};

/** Of the team's setting `upcoming_events_visibility_type`; null when the wall shows no events. */
export function toUpcomingEventsType(visibilityType: number | null | undefined): UpcomingEventsType | null | undefined {
  return TYPES[visibilityType ?? NaN];
}
