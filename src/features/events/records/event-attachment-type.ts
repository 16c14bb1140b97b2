export enum EventAttachmentType {
  /** One of the club's documents. */
  document = 8,
  file = 15,
}
