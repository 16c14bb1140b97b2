import type { Observable } from 'rxjs';

export interface RegularStorageOptions {
  storageName: string;
  /** The names of the values that address a record. */
  key: readonly string[];
  /** Tidies up after older versions; may run any number of times. */
  migrateFn: () => void;
}

/** Keeps records by the values of their key, in the order in which the storage names them. */
export interface RegularStorageConnection {
  read(keys: readonly unknown[]): Observable<unknown>;
  store(keys: readonly unknown[], record: unknown): Observable<void>;
  delete(keys: readonly unknown[]): Observable<void>;
  deleteAll(): Observable<void>;
}

/** Records that the phone keeps for the selected club. */
export abstract class RegularStorageService {
  abstract createStorageConnection(options: RegularStorageOptions): Observable<RegularStorageConnection>;
}
