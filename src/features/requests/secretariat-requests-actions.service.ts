import { Injectable, type OnDestroy } from '@angular/core';
import { type Observable, Subject } from 'rxjs';
import type { SecretariatRequest } from './records/secretariat-request';

/** Tells open lists and pages what happens to requests. */
@Injectable({ providedIn: 'root' })
export class SecretariatRequestsActionsService implements OnDestroy {
  readonly secretariatRequestCreated = new Subject<SecretariatRequest>();
  readonly allSecretariatRequestActions$: Observable<SecretariatRequest> =
    this.secretariatRequestCreated.asObservable();

  ngOnDestroy(): void {
    this.secretariatRequestCreated.complete();
  }
}
