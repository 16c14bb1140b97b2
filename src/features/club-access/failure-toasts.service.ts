import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { ToastService } from '@core/platform/toast.service';

/** Says "This didn't go right", and why or what to do instead. All texts are given by their keys. */
@Injectable({ providedIn: 'root' })
export class FailureToastsService {
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);

  error(hint?: string, title = 'shared/labels.fail.val'): void {
    this.toasts.error(this.translations.translate(title), hint && this.translations.translate(hint));
  }

  warning(hint?: string): void {
    this.toasts.warning(
      this.translations.translate('shared/labels.fail.val'),
      hint && this.translations.translate(hint),
    );
  }
}
