import { Injector, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { SecretariatContactService } from '@core/platform/secretariat-contact.service';

/**
 * Says what stands there more often than was meant, and leads to those who can put it right: members can't take money
 * back. To be called where `inject` works.
 */
export function tellsOfCopies(hint: { message: string; description: string }): () => Observable<void> {
  const confirmService = inject(ConfirmService);
  const injector = inject(Injector);
  return () =>
    confirmService
      .confirmOrDecline({
        ...hint,
        confirmMessage: 'shared/actions.contact_club.val',
        declineMessage: 'shared/actions.close.val',
      })
      .pipe(
        map((isContactWanted) => (isContactWanted ? injector.get(SecretariatContactService).openModal() : undefined)),
      );
}
