import { type Observable, of } from 'rxjs';
import type { ConfirmService } from '@core/platform/confirm.service';
import type { ModalFormProperties } from './modal-form-properties.token';

/** Asks whether to go on without the files that haven't reached the gateway; speaks at once when there are none. */
export function confirmMissingFiles(
  confirmService: ConfirmService,
  { missingFiles }: Partial<Pick<ModalFormProperties, 'missingFiles'>>,
): Observable<void> {
  if (![...(missingFiles ?? [])].some((isMissing) => isMissing())) return of(undefined);
  return confirmService.confirm({
    message: 'modules.files/hints.go_on_without_files.title',
    description: 'modules.files/hints.go_on_without_files.desc',
  });
}
