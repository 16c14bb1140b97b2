import { Component, DestroyRef, computed, effect, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { TranslocoPipe } from '@jsverse/transloco';
import { finalize, map, take } from 'rxjs';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { tellsFailures } from '@core/errors/tells-failures';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { RestartService } from '@core/platform/restart.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { SwitchMemberHeaderComponent } from '@features/club-access/switching/switch-member-header.component';
import { ButtonComponent } from '@kit/button/button.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { ConsentStatement } from '../records/consent-statement';
import { ConsentContentComponent } from './consent-content.component';
import { ConsentStatementsApiService } from './consent-statements-api.service';
import { CONSENT_TOKEN_PARAM, CONSENT_TOKEN_PATTERN } from './consent-token';
import { ConsentsApiModule } from './consents-api.module';

/** Opens from the link in an e-mail, in which a member confirms a consent. */
@Component({
  selector: 'qor-email-consent-verification-page',
  imports: [
    ButtonComponent,
    ConsentContentComponent,
    ConsentsApiModule,
    IonContent,
    IonFooter,
    LoadedComponent,
    PageColumnComponent,
    SwitchMemberHeaderComponent,
    TranslocoPipe,
  ],
  template: `
    @let shown = statement.value();
    <qor-switch-member-header
      [title]="shown?.consent?.name || ('modules.consents.pages/public_consent_verification.val' | transloco)"
    />
    <ion-content>
      <qor-page-column>
        <qor-loaded [of]="statement">
          <qor-consent-content [content]="shown?.version?.content" />
        </qor-loaded>
      </qor-page-column>
    </ion-content>
    @if (shown && !shown.isGranted) {
      <ion-footer>
        <qor-button [isLoading]="submitting()" (click)="handleSubmit(shown)">{{
          'modules.consents/actions.confirm_and_continue.val' | transloco
        }}</qor-button>
      </ion-footer>
    }
  `,
  styles: `
    qor-button {
      max-width: 40rem;
      margin-inline: auto;
      padding: var(--qor-space-3) var(--qor-space-4) calc(var(--qor-space-3) + var(--ion-safe-area-bottom, 0px));
    }
  `,
})
export class EmailConsentVerificationPageComponent {
  private readonly statements = inject(ConsentStatementsApiService);
  private readonly restartService = inject(RestartService);
  private readonly navigation = inject(FailureNavigationService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly tellFailure = tellsFailures();

  private readonly token = toSignal(
    inject(ActivatedRoute).paramMap.pipe(map((params) => params.get(CONSENT_TOKEN_PARAM) ?? '')),
  );
  /** Any other text would ask for another address of the gateway. */
  private readonly isTokenValid = computed(() => CONSENT_TOKEN_PATTERN.test(this.token() ?? ''));

  protected readonly submitting = signal(false);
  protected readonly statement = keepLoaded({
    params: () => (this.isTokenValid() ? this.token() : undefined),
    load: (request, token) =>
      this.statements.getByToken(token, {
        ...request,
        options: createDataGridOptions(withRelations(['consent', 'version'])),
      }),
  });

  constructor() {
    effect(() => {
      if (this.token() !== undefined && !this.isTokenValid()) this.navigation.open(ERROR_PAGE_URLS.notFound);
      else if (this.statement.value()?.isGranted) this.restartService.restart();
    });
  }

  /** The app starts anew: its first pages ask again what the member has to do. */
  protected handleSubmit({ id }: ConsentStatement): void {
    if (this.submitting()) return;
    this.submitting.set(true);
    this.statements
      .updatePart(new ConsentStatement({ id, token: this.token(), granted: true }))
      .pipe(
        take(1),
        finalize(() => this.submitting.set(false)),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe({ next: () => this.restartService.restart(), error: this.tellFailure });
  }
}
