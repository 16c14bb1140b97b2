/** One of the versions in which a value is kept: one language. */
export interface ReplicationDefinition {
  /** The key of the version's value in the record of all. */
  replicationId: string;
  name: string;
  /** For narrow places. */
  shortName: string;
  isDefault?: boolean;
}
