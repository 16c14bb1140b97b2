/** The two tabs of event lists, and the fragments of the address that name them. */
export enum EventsTimeScope {
  present = 'present',
  past = 'past',
}
