import { Component, DestroyRef, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, finalize, map, of } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import type { QrCodeImage } from '@core/files/records/qr-code-image';
import type { IconName } from '@core/graphics/icon-name';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ToastService } from '@core/platform/toast.service';
import type { Club } from '@core/records/club';
import { ButtonComponent } from '@kit/button/button.component';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { ImageOverlayService } from '@kit/image-overlay/image-overlay.service';
import { LoadingService } from '@kit/loading/loading.service';
import { RteComponent } from '@kit/rte/rte.component';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { QrCodesApiService } from '../api/qr-codes-api.service';
import { ClubHeroComponent } from '../club-hero/club-hero.component';
import { administratorValues, appCodeValues, operatorValues } from './club-information-values';

/** In pixels; large enough for a phone that scans it from another screen. */
const QR_CODE_SIZE = 600;

/** Who runs a club, how to reach it, and how others add it to their phones. */
@Component({
  selector: 'qor-club-information',
  imports: [
    ButtonComponent,
    ClubHeroComponent,
    DynamicActionListComponent,
    RteComponent,
    TarnfoldDynamicValueListComponent,
    TranslocoPipe,
  ],
  providers: [QrCodesApiService],
  template: `
    @if (club(); as club) {
      <qor-club-hero
        [club]="club"
        [environmentType]="environmentType()"
        [helpText]="
          club.general_description ? description : ('modules.clubs/contact_dialog.labels.admin.desc' | transloco)
        "
      />
      <ng-template #description><qor-rte [content]="club.general_description" /></ng-template>

      <div class="lists">
        <qor-tarnfold-dynamic-value-list [values]="administrator()" />
        <qor-dynamic-action-list [items]="links()" />
        <qor-tarnfold-dynamic-value-list
          [heading]="'modules.clubs/contact_dialog.labels.app_numeric_code.title' | transloco"
          [values]="appCode()"
        />
        <qor-tarnfold-dynamic-value-list
          [heading]="'modules.clubs/contact_dialog.labels.operator.title' | transloco"
          [values]="operator()"
        />
        <qor-button [isLoading]="isQrCodeLoading()" (click)="handleShowClubQrCodeButtonClick()">{{
          'modules.clubs/contact_dialog.labels.app_qr_code.title' | transloco
        }}</qor-button>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .lists {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
      padding: var(--qor-space-5) var(--qor-space-4) calc(var(--qor-space-6) + var(--ion-safe-area-bottom, 0px));
    }
  `,
})
export class ClubInformationComponent {
  private readonly translations = inject(TranslocoService);
  private readonly qrCodes = inject(QrCodesApiService);
  private readonly loading = inject(LoadingService);
  private readonly imageOverlay = inject(ImageOverlayService);
  private readonly toasts = inject(ToastService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly tellFailure = tellsFailures();
  private readonly canManage$ = inject(GlobalPermissionsService).canActiveMemberAccessManagement$();
  private readonly memberId = toSignal(
    inject(AuthService).currentSession$.pipe(map((session) => session?.active_member?.id)),
  );

  readonly club = input<Club | null>();
  readonly environmentType = input<string | null>();

  protected readonly isQrCodeLoading = signal(false);
  protected readonly administrator = this.valuesOf(administratorValues);
  protected readonly appCode = this.valuesOf(appCodeValues);
  protected readonly operator = this.valuesOf(operatorValues);

  protected readonly links = computed((): DynamicActionListItem[] => {
    const club = this.club();
    if (!club) return [];
    // The web opens with the member who acts here; before any login it asks.
    const member = this.memberId() ? `?mid=${this.memberId()}` : '';
    const link = (label: string, icon: IconName, address: string, isAvailable$?: Observable<boolean>) => ({
      type: 'externalLink' as const,
      label$: this.translations.selectTranslate<string>(label),
      icon: { name: icon },
      link: address,
      isAvailable$,
    });
    return [
      link(
        'modules.clubs/contact_dialog.labels.web_version.title',
        'app-web-qor-app',
        `${club.baseUrl}/login${member}`,
      ),
      link(
        'tarnfold/labels.management_segment.val',
        'app-web-qor-app-management',
        `${club.baseUrl}/management${member}`,
        this.canManage$,
      ),
      link('modules.clubs/contact_dialog.labels.web.title', 'app-web', club.web_url ?? '', of(!!club.web_url)),
    ];
  });

  handleShowClubQrCodeButtonClick(): void {
    if (this.isQrCodeLoading()) return;
    this.isQrCodeLoading.set(true);
    this.loading
      .withLoading(this.loadQrCode())
      .pipe(
        finalize(() => this.isQrCodeLoading.set(false)),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe({
        next: (code) => {
          if (code?.content)
            this.imageOverlay.openImageOverlay(code.content, this.translations.translate('shared/labels.qr_code.val'));
          else this.toasts.error(this.translations.translate('shared/labels.fail.val'));
        },
        error: this.tellFailure,
      });
  }

  private loadQrCode(): Observable<QrCodeImage | null> {
    const club = this.club();
    const environmentType = this.environmentType();
    const target = club && environmentType ? { clubId: club.id, clubUUID: club.uuid, environmentType } : undefined;
    return this.qrCodes.getApplicationQrCode(QR_CODE_SIZE, target);
  }

  private valuesOf(read: typeof administratorValues) {
    return computed(() => {
      const club = this.club();
      return club ? read(club, this.translations) : [];
    });
  }
}
