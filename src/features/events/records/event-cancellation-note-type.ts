/** Whether a cancellation is explained in words. */
export enum EventCancellationNoteType {
  none = 0,
  optional = 1,
  required = 2,
}
