import { EnvironmentInjector, type Injector } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, of, switchMap, take } from 'rxjs';
import type { DynamicFormData } from '@dynamic-forms/api/dynamic-form-submit-value';
import { ManagementMembersApiService } from '@features/members/api/management-members-api.service';
import { Member } from '@features/members/records/member';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { SimilarMembersModalWrapperComponent } from './similar-members-modal-wrapper.component';

/** Whether a new member may be created: somebody decides where one of the same name is known already. */
export function checkSimilarMembersBeforeCreate(
  injector: Injector,
  { first_name, last_name, birthdate }: DynamicFormData,
): Observable<boolean> {
  if (!first_name || !last_name) return of(false);
  const translations = injector.get(TranslocoService);
  return injector
    .get(ManagementMembersApiService)
    .findSimilarMembers(new Member({ first_name, last_name, birthdate }))
    .pipe(
      take(1),
      switchMap((members) => {
        if (!members.length) return of(true);
        // A component's own injector would hide from the dialog what the page's route provides.
        const parentInjector = injector.get(EnvironmentInjector);
        return injector.get(ModalFormService).create$<boolean, boolean>({
          modalTitle$: translations.selectTranslate<string>('shared/labels.warning.val'),
          formComponent: { standaloneComponent: SimilarMembersModalWrapperComponent, parentInjector },
          formComponentParams: { members },
          // The two answers are the form's own; the header has none.
          buttons: [{ type: 'submit', label$: of(''), icon: '' }],
          useCustomLayout: true,
          afterSubmit$: (isConfirmed) => of(isConfirmed),
        });
      }),
    );
}
