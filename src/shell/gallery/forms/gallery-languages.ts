/*
 * Lists the languages offered by replicated values; replicationId is the key of a language's text,
 * as in { cs: 'Spolu' }.
 */
import type { ReplicationDefinition } from '@forms/controls/replicated-value/replication-definition';

export const GALLERY_LANGUAGES: readonly ReplicationDefinition[] = [
  { replicationId: 'cs', name: 'Czech', shortName: 'CS' },
  { replicationId: 'en', name: 'English', shortName: 'EN' },
  { replicationId: 'de', name: 'German', shortName: 'DE' },
];
