/** What members are asked to do about an event. Ordinary events have the purpose "none". */
export enum EventPurpose {
  none = 'none',
  /** The organisers nominate members, who confirm or decline. */
  nomination = 'nomination',
  /** Members apply, the organisers approve. */
  application = 'application',
  /** Members sign up to help. */
  organizing = 'organizing',
}
