/** The tabs of an event's page, as they stand in its address. */
export enum EventDetailTab {
  information = 'information',
  attendance = 'attendance',
  comments = 'comments',
  attachments = 'attachments',
}
