import { Component, DestroyRef, computed, inject, model, signal } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, finalize, take } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { ToastService } from '@core/platform/toast.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { AlertComponent } from '@kit/alert/alert.component';
import { ButtonComponent } from '@kit/button/button.component';
import type { Consent } from '../records/consent';
import { ConsentContentComponent } from './consent-content.component';
import { ConsentStatementsApiService } from './consent-statements-api.service';
import { ConsentsApiModule } from './consents-api.module';
import { ANSWERABLE, ConsentsApiService } from './consents-api.service';

/**
 * The text of a consent and the answers to it, in a dialog. It sends no answer: whoever has opened it reads `isGranted`
 * and `consent` when it has closed.
 */
@Component({
  selector: 'qor-consent-modal',
  imports: [AlertComponent, ButtonComponent, ConsentContentComponent, ConsentsApiModule, TranslocoPipe],
  template: `
    @if (consent(); as consent) {
      <h2>{{ consent.name }}</h2>
      <qor-consent-content [content]="consent.version?.content" />

      @let statement = consent.isExpiredOrWithdrawn ? null : consent.my_statement;
      @if (statement?.isPending) {
        <qor-alert qorAtom="warning" [heading]="'modules.consents/labels.waiting_for_confirmation.val' | transloco" />
        <div class="buttons">
          <qor-button fill="outline" [isLoading]="reloadingState()" (click)="reloadStatement()">{{
            'modules.consents/actions.check_status.val' | transloco
          }}</qor-button>
          <qor-button [isLoading]="isMailing()" (click)="resendEmail()">{{
            'modules.consents/actions.resend_email.val' | transloco
          }}</qor-button>
        </div>
      } @else if (statement?.isGranted) {
        <qor-alert qorAtom="success" [heading]="'modules.consents/consent_statements.labels.granted.val' | transloco" />
      } @else if (statement?.isDeclined) {
        <qor-alert qorAtom="danger" [heading]="'modules.consents/consent_statements.labels.declined.val' | transloco" />
      }

      @if (!statement?.isDecision) {
        <div class="buttons">
          @if (consent.my_statement_acceptable) {
            @if (!consent.is_required) {
              <qor-button fill="outline" (click)="answer(false)"
                ><span class="answer">{{
                  'modules.consents/labels.disagree_optional_consent.val' | transloco
                }}</span></qor-button
              >
            }
            <qor-button (click)="answer(true)"
              ><span class="answer">{{
                'modules.consents/labels.agree_optional_consent.val' | transloco
              }}</span></qor-button
            >
          } @else {
            <qor-button fill="outline" [isLoading]="reloadingState()" (click)="reloadConsent()">{{
              (reloadingState()
                ? 'modules.consents/actions.checking_status.val'
                : 'modules.consents/actions.check_status.val'
              ) | transloco
            }}</qor-button>
          }
        </div>
      }
    }
  `,
  styleUrl: './consent-dialog.scss',
})
export class ConsentModalComponent {
  private readonly consents = inject(ConsentsApiService);
  private readonly statements = inject(ConsentStatementsApiService);
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly tellFailure = tellsFailures();

  /** As the dialog knows it: a check may have brought a newer one. */
  readonly consent = model<Consent | null>();
  /** The tapped answer. */
  readonly isGranted = signal<boolean | null>(null);

  protected readonly reloadingState = signal(false);
  protected readonly isMailing = signal(false);
  private readonly statementId = computed(() => this.consent()?.my_statement?.id);

  protected answer(isGranted: boolean): void {
    this.isGranted.set(isGranted);
    this.dialog.close();
  }

  protected resendEmail(): void {
    const id = this.statementId();
    if (!id || this.isMailing()) return;
    this.isMailing.set(true);
    this.untilClosed(this.statements.resendMail(id), () => this.isMailing.set(false)).subscribe({
      next: (statement) => {
        this.consent.update((consent) => consent?.withStatement(statement));
        this.toasts.success(this.translations.translate('modules.consents/labels.email_resent.val'));
      },
      error: this.tellFailure,
    });
  }

  /** Has the link in the e-mail been followed? */
  protected reloadStatement(): void {
    const id = this.statementId();
    if (!id || this.reloadingState()) return;
    this.check(this.statements.getSingle(id, QUIET_REQUEST), (statement) => {
      this.consent.update((consent) => consent?.withStatement(statement));
      if (statement.isGranted) this.dialog.close();
    });
  }

  /** Has the representative answered? */
  protected reloadConsent(): void {
    const id = this.consent()?.id;
    if (!id || this.reloadingState()) return;
    this.check(
      this.consents.getSingle(id, { ...QUIET_REQUEST, options: createDataGridOptions(ANSWERABLE) }),
      (consent) => {
        if (!consent.my_statement?.isDecision) return;
        this.consent.set(consent);
        this.dialog.close();
      },
    );
  }

  /** A refusal is told here: no error page takes the place of the one below. */
  private check<T>(state$: Observable<T>, takeOver: (state: T) => void): void {
    this.reloadingState.set(true);
    this.untilClosed(state$, () => this.reloadingState.set(false)).subscribe({
      next: takeOver,
      error: this.tellFailure,
    });
  }

  private untilClosed<T>(request$: Observable<T>, end: () => void): Observable<T> {
    return request$.pipe(take(1), finalize(end), takeUntilDestroyed({ destroyRef: this.destroyRef }));
  }
}
