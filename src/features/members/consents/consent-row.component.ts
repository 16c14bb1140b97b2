import { Component, DestroyRef, computed, inject, Injector, model, signal } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { finalize, map, switchMap, take } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import { tellsFailures } from '@core/errors/tells-failures';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ConfirmService } from '@core/platform/confirm.service';
import { DialogService } from '@core/platform/dialog.service';
import type { AtomType } from '@core/values/atom-type';
import { AtomDirective } from '@kit/atom/atom.directive';
import { ColoredTextComponent } from '@kit/colored-text/colored-text.component';
import { SpinnerComponent } from '@kit/spinner/spinner.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { AuthService } from '@session/auth.service';
import type { Consent } from '../records/consent';
import { ConsentStatement } from '../records/consent-statement';
import { ConsentModalComponent } from './consent-modal.component';
import { ConsentStatementsApiService } from './consent-statements-api.service';
import { ConsentsApiModule } from './consents-api.module';

interface IconData {
  iconName: IconName;
  atomType: AtomType;
  /** Unless it is that of the icon. */
  rowAtomType?: AtomType;
}

const OPEN: IconData = { iconName: 'question-in-full-circle', atomType: 'warning' };
const GRANTED: IconData = { iconName: 'check-circle-1', atomType: 'success' };
const DECLINED: IconData = { iconName: 'subtract-circle-bold', atomType: 'danger', rowAtomType: 'medium' };

/** A consent and how it stands; a tap opens the text, where it is answered. */
@Component({
  selector: 'qor-ion-consent',
  imports: [
    AtomDirective,
    ColoredTextComponent,
    ConsentsApiModule,
    SpinnerComponent,
    ThumbnailComponent,
    TranslocoPipe,
  ],
  template: `
    @if (consent(); as consent) {
      <button
        type="button"
        [attr.aria-busy]="submitting() || null"
        [qorAtom]="iconData().rowAtomType ?? iconData().atomType"
        (click)="openConsent(consent)"
      >
        <qor-thumbnail size="small" [iconName]="iconData().iconName" [qorAtom]="iconData().atomType" />
        <span class="label">
          {{ consent.name }}
          @if (isStateShown()) {
            <small><qor-colored-text [applyTranslationPipe]="true" [coloredText]="consent.statementData" /></small>
          }
        </span>
        @if (submitting()) {
          <qor-spinner />
        } @else {
          <span class="action">{{ 'shared/actions.show.val' | transloco }}</span>
        }
      </button>
    }
  `,
  styleUrl: './consent-row.scss',
  styles: `
    small {
      display: block;
      font-size: var(--qor-text-s);
    }
  `,
})
export class ConsentRowComponent {
  private readonly statements = inject(ConsentStatementsApiService);
  private readonly dialogs = inject(DialogService);
  private readonly confirmations = inject(ConfirmService);
  private readonly translations = inject(TranslocoService);
  private readonly auth = inject(AuthService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly tellFailure = tellsFailures();

  /** Replaced by a new record after every change. */
  readonly consent = model<Consent | null>();

  protected readonly submitting = signal(false);

  protected readonly iconData = computed(() => {
    const { my_statement: statement, isExpiredOrWithdrawn } = this.consent() ?? {};
    if (!statement || isExpiredOrWithdrawn) return OPEN;
    if (statement.isGranted) return GRANTED;
    return statement.isDeclined ? DECLINED : OPEN;
  });

  /** What the icon alone doesn't tell: that an e-mail or somebody else has to be waited for. */
  protected readonly isStateShown = computed(() => {
    const consent = this.consent();
    const isUndecided = !consent?.my_statement || consent.isExpiredOrWithdrawn;
    return !!consent?.my_statement?.isPending || (!consent?.my_statement_acceptable && isUndecided);
  });

  /** While an answer is on its way there is nothing to answer. */
  protected openConsent(consent: Consent): void {
    if (this.submitting()) return;
    this.dialogs
      .openDialog<ConsentModalComponent>({
        title$: this.translations.selectTranslate<string>('modules.consents/labels.consent.val'),
        componentData: { standaloneComponent: ConsentModalComponent, parentInjector: this.injector },
        componentParams: { consent },
        presentingElement: this.outlet?.nativeEl,
      })
      .pipe(
        switchMap(({ afterClose$, componentInstance }) => afterClose$.pipe(map(() => componentInstance))),
        take(1),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe((dialog) => this.takeOver(dialog));
  }

  /** Only a tapped answer is sent; a decision that the dialog has found was made elsewhere. */
  private takeOver({ consent, isGranted }: ConsentModalComponent): void {
    const known = this.consent();
    const seen = consent();
    const granted = isGranted();
    const wasDecidedElsewhere = !!seen?.my_statement?.isDecision && !known?.isExpiredOrWithdrawn;
    if (granted !== null && !wasDecidedElsewhere) this.confirmConsent(granted);
    else if (seen !== known) this.consent.set(seen);
  }

  private confirmConsent(granted: boolean): void {
    const consent = this.consent();
    if (!consent) return;
    this.submitting.set(true);
    this.statements
      .create(new ConsentStatement({ consent_id: consent.id, granted }))
      .pipe(finalize(() => this.submitting.set(false)))
      .subscribe({
        next: (statement) => {
          if (this.destroyRef.destroyed) return;
          if (statement.isPending) this.showConsentPendingModal();
          this.consent.set(consent.withStatement(statement));
        },
        error: this.tellFailure,
      });
  }

  private showConsentPendingModal(): void {
    this.confirmations
      .confirmWithSingleButton({
        message: 'modules.consents/hints.email_is_pending.val',
        description: 'modules.consents/hints.email_is_pending.desc',
        confirmMessage: 'shared/actions.ok.val',
        translationVariables: { email: this.auth.currentSession$.value?.user?.email },
      })
      .subscribe();
  }
}
