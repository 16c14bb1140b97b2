import { Component, DestroyRef, ElementRef, computed, effect, inject, signal, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { EMPTY, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { returnsTo } from '@core/platform/app-returns';
import type { SessionCheckOptions } from '@core/platform/base-auth.service';
import { SwitchMemberHeaderComponent } from '@features/club-access/switching/switch-member-header.component';
import { ButtonComponent } from '@kit/button/button.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { AuthService } from '@session/auth.service';
import { areConsentsPending } from '@session/session-checks';
import { ConsentRowComponent } from '../consents/consent-row.component';
import { ConsentsApiModule } from '../consents/consents-api.module';
import { ConsentsApiService } from '../consents/consents-api.service';
import type { Consent } from '../records/consent';

/** Holds members before the club until they have answered what the club wants to be answered. */
@Component({
  selector: 'qor-member-consents-guard-page',
  imports: [
    ButtonComponent,
    ConsentRowComponent,
    ConsentsApiModule,
    IonContent,
    LoadedComponent,
    PageColumnComponent,
    RefreshableDirective,
    RefresherComponent,
    SwitchMemberHeaderComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-switch-member-header [title]="'modules.consents.pages/guard_consents_index.val' | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <h1>{{ 'modules.consents.pages/guard_consents_index.desc' | transloco }}</h1>
        <qor-loaded [of]="consents">
          <ul>
            @for (consent of consents.value(); track consent.id) {
              <li><qor-ion-consent [consent]="consent" (consentChange)="handleConsentChange($event)" /></li>
            }
          </ul>
          @if (isStuck()) {
            <qor-button fill="outline" (click)="leaveWhenFree({ isAskedByUser: true })">{{
              'shared/actions.try_again.val' | transloco
            }}</qor-button>
          }
        </qor-loaded>
      </qor-page-column>
    </ion-content>
  `,
  styles: `
    h1 {
      margin: var(--qor-space-3) 0 0;
      font-size: var(--qor-text-xl);
      font-weight: 650;
      text-align: center;
      text-wrap: balance;
    }

    ul {
      display: grid;
      gap: var(--qor-space-3);
      margin: 0;
      padding: 0;
      list-style: none;
    }

    qor-button {
      width: fit-content;
      margin-inline: auto;
    }

    qor-ion-consent {
      --control-background: var(--theme-card);

      border-radius: var(--qor-radius-m);
      box-shadow: var(--theme-card-shadow);
    }
  `,
})
export class MemberConsentsGuardPageComponent {
  private readonly consentsApi = inject(ConsentsApiService);
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);
  private readonly refreshable = viewChild(RefreshableDirective);

  protected readonly consents = keepLoaded({
    load: (request) => this.consentsApi.getMyUnconfirmedConsents(request),
    refreshable: this.refreshable,
    // From the e-mail with the link, for example.
    announced$: returnsTo(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement),
  });

  /** Everything is answered, but no session has come that says so. */
  protected readonly isStuck = computed(() => this.consents.value()?.length === 0 && !this.isChecking());
  private readonly isChecking = signal(false);

  constructor() {
    toObservable(this.refreshable)
      .pipe(
        switchMap((refreshable) => refreshable?.refreshSilent$ ?? EMPTY),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.leaveWhenFree());
    // Answered elsewhere, on another phone or by a representative.
    effect(() => {
      if (this.consents.value()?.length === 0) this.leaveWhenFree();
    });
  }

  protected handleConsentChange(changed: Consent | null | undefined): void {
    if (!changed) return;
    this.consents.update((consents) => consents.map((consent) => (consent.id === changed.id ? changed : consent)));
    this.leaveWhenFree();
  }

  /** The gateway counts what is open. The first page leads on to whatever else comes before the club. */
  protected leaveWhenFree(options?: SessionCheckOptions): void {
    this.isChecking.set(true);
    this.auth
      .checkCurrentSession(options)
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe((session) => {
        if (session && !areConsentsPending(session)) {
          void this.router.navigateByUrl('/', { replaceUrl: true });
          return;
        }
        this.isChecking.set(false);
        if (this.isAllAnswered()) this.consents.reload();
      });
  }

  /** The club has meanwhile asked for more. */
  private isAllAnswered(): boolean {
    const consents = this.consents.value();
    return !!consents?.length && consents.every(({ my_statement }) => my_statement?.isDecision);
  }
}
