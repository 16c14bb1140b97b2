import { Component, DestroyRef, ElementRef, type TemplateRef, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { type Observable, filter, finalize, switchMap } from 'rxjs';
import { isVisible } from '@core/lib/is-visible';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { DynamicFormSubmitMethod } from '@dynamic-forms/api/dynamic-form-submit-method';
import { DynamicFormPageComponent } from '@dynamic-forms/page/dynamic-form-page.component';
import { ReRenderDirective } from '@kit/re-render/re-render.directive';
import { AuthService } from '@session/auth.service';
import { isDataCheckRequired } from '@session/session-checks';
import { MembersActionsService } from '../members-actions.service';

/** The form in which members keep their own data up to date. */
@Component({
  selector: 'qor-general-member-data-update-form',
  imports: [DynamicFormPageComponent, ReRenderDirective],
  template: `
    @if (memberId(); as memberId) {
      <qor-dynamic-form-page
        *qorReRender="memberId"
        [bottomTemplate]="bottomTemplate()"
        [formId]="'members/data_update/' + memberId"
        [isLeaving]="isLeaving()"
        [showDefaultFormTitle]="false"
        [storedLater]="tellStored"
        [submitMethod]="submitMethod"
        (successfullySubmitted)="handleSuccess()"
      />
    }
  `,
})
export class GeneralMemberDataUpdateFormComponent {
  private readonly auth = inject(AuthService);
  private readonly members = inject(MembersActionsService);
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Below the form. */
  readonly bottomTemplate = input<TemplateRef<unknown> | null>();

  protected readonly submitMethod = DynamicFormSubmitMethod.update;
  protected readonly isLeaving = signal(false);

  private readonly session = toSignal(this.auth.currentSession$);
  /** The session speaks often; only another member needs another form. */
  protected readonly memberId = computed(() => this.session()?.active_member?.id);

  /** The pages behind show the new data, too. */
  protected readonly tellStored = (): void => void this.refresh().subscribe();

  protected handleSuccess(): void {
    this.isLeaving.set(true);
    this.refresh()
      .pipe(
        // Who has gone on to another tab meanwhile stays there.
        filter(() => isVisible(this.host)),
        switchMap(() => {
          const profile = this.pages.getRawPage(MEMBERS_PAGE_IDS.generalMemberProfile);
          return this.router.navigateByUrl(profile?.absolutePath ?? '/');
        }),
        finalize(() => this.isLeaving.set(false)),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe();
  }

  private refresh(): Observable<unknown> {
    const id = this.memberId();
    if (id) this.members.memberUpdated.next({ id });
    // Who is held until the data is checked waits for the new session.
    return this.auth.checkCurrentSession({ isAskedByUser: isDataCheckRequired(this.session() ?? null) });
  }
}
