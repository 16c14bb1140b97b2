/** The saved view in use. A new revision tells a view that was replaced from the same one chosen again. */
export interface RemoteDataViewRevision {
  id: number;
  revision: number;
}
