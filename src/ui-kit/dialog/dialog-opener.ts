import { Injector, type Type, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, map, switchMap, take } from 'rxjs';
import { type DialogOptions, DialogService } from '@core/platform/dialog.service';

type Look = Pick<DialogOptions, 'componentParams' | 'presentingElement' | 'useCustomLayout' | 'width'>;

export interface LaterDialog extends Look {
  /** A translation key, or the text itself as it comes. */
  title?: string | Observable<string>;
  load: () => Promise<Type<unknown>>;
}

/**
 * Opens dialogs whose code comes when somebody wants them; they see the services of the one who opens them. Each speaks
 * once it stands. To be called where `inject` works.
 */
export function dialogOpener(): (dialog: LaterDialog) => Observable<void> {
  const parentInjector = inject(Injector);
  const dialogs = inject(DialogService);
  const translations = inject(TranslocoService);
  return ({ title, load, ...look }) =>
    defer(load).pipe(
      switchMap((standaloneComponent) =>
        dialogs.openDialog({
          ...look,
          title$: typeof title === 'string' ? translations.selectTranslate<string>(title) : title,
          componentData: { standaloneComponent, parentInjector },
        }),
      ),
      take(1),
      map(() => undefined),
    );
}
