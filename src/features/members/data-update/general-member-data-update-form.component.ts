import { Component, DestroyRef, ElementRef, type TemplateRef, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { filter, finalize, switchMap } from 'rxjs';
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
        [submitMethod]="submitMethod"
        (successfullySubmitted)="handleSuccess(memberId)"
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

  protected handleSuccess(memberId: number): void {
    this.isLeaving.set(true);
    this.members.memberUpdated.next({ id: memberId });
    // Who is held until the data is checked waits for the new session.
    const isAskedByUser = isDataCheckRequired(this.session() ?? null);
    this.auth
      .checkCurrentSession({ isAskedByUser })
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
}
