import { Injector, type Type, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, map, switchMap, take } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';

export interface LaterDialog {
  /** A translation key. */
  title?: string;
  load: () => Promise<Type<unknown>>;
  presentingElement?: HTMLElement;
}

/**
 * Opens dialogs whose code comes when somebody wants them; they see the services of the one who opens them. Each speaks
 * once it stands. To be called where `inject` works.
 */
export function dialogOpener(): (dialog: LaterDialog) => Observable<void> {
  const injector = inject(Injector);
  const dialogs = inject(DialogService);
  const translations = inject(TranslocoService);
  return ({ title, load, presentingElement }) =>
    defer(load).pipe(
      switchMap((standaloneComponent) =>
        dialogs.openDialog({
          title$: title ? translations.selectTranslate<string>(title) : undefined,
          componentData: { standaloneComponent, parentInjector: injector },
          presentingElement,
        }),
      ),
      take(1),
      map(() => undefined),
    );
}
