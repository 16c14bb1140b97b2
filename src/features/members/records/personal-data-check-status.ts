export enum PersonalDataCheckStatus {
  ok = 'ok',
  /** The last submitted change waits for approval. */
  pending = 'pending',
  rejected = 'rejected',
}
