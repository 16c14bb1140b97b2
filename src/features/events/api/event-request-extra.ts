/** How far a change of an event reaches. */
export enum EventRequestExtra {
  /** Also the later events of the same repetition. */
  withFutureEvents = 'with_future_events',
  wholeGroup = 'whole_group',
}
