import type { Observable } from 'rxjs';
import type { ReplicationDefinition } from '@forms/controls/replicated-value/replication-definition';

/** The languages in which a form keeps values. All its multilingual fields show the same one. */
export interface FormReplications {
  availableMultilingualReplicationDefinitions$: Observable<readonly ReplicationDefinition[]>;
  selectedMultilingualReplicationId$: Observable<string>;
  selectReplication: (id: string) => void;
}
