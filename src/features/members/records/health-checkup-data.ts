/** What the state of a medical check-up follows from. */
export interface HealthCheckupData {
  valid_to?: Date | null;
  /** An uploaded check-up waits for approval. */
  is_pending?: boolean | null;
  /** The club wants a check-up from this member. */
  is_watched?: boolean | null;
  is_expiring_soon: boolean;
}
