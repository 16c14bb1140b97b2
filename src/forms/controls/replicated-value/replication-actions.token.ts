import { InjectionToken } from '@angular/core';
import type { Observable, Subject } from 'rxjs';

/** What the multilingual fields of a form, and the messages under them, tell each other. */
export interface ReplicationActions {
  /** False hides the choice of a language, and the languages' names in messages. */
  isReplicationsVisible$?: Observable<boolean>;
  /** Switches all fields to the version of that id. */
  replicationSelected?: Subject<string>;
  availableReplicationsCount$?: Subject<number>;
}

export const REPLICATION_ACTIONS = new InjectionToken<ReplicationActions>('REPLICATION_ACTIONS');
