import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import {
  EMPTY,
  type Observable,
  Subject,
  defaultIfEmpty,
  exhaustMap,
  map,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import { helpLink } from '@core/help/help-link';
import { HELP_LINKS } from '@core/help/help-links';
import { ClubAddMethod } from '@core/mobile-app/mobile-app-current';
import { MobileAppCurrentService } from '@core/mobile-app/mobile-app-current.service';
import { LocationService } from '@core/platform/location.service';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import type { ClubEssentialData } from '@session/club-gateway/club-api-validity.service';
import { ActionMenuService } from '@kit/action-sheet/action-menu.service';
import { type LaterDialog, dialogRefOpener } from '@kit/dialog/dialog-opener';
import { ClubLoginFormsService } from '../signing-in/club-login-forms.service';
import { AddClubByAppCodeFormComponent, type AppCodeValue } from './add-club-by-app-code-form.component';
import { AppCodeLookUpService } from './app-code-look-up.service';
import { ClubCodeScanService } from './club-code-scan.service';
import { KnownClubFormsService, toUsedClub } from './known-club-forms.service';

interface AddOption {
  method: ClubAddMethod;
  title: string;
  icon: IconName;
  open: (presentingElement?: HTMLElement) => Observable<unknown>;
}

/** The ways to find a club. Each ends in the login to it. */
@Injectable({ providedIn: 'root' })
export class ClubManagerModalFormsService {
  private readonly menu = inject(ActionMenuService);
  private readonly translations = inject(TranslocoService);
  private readonly mobileApp = inject(MobileAppCurrentService);
  private readonly modalForms = inject(ModalFormService);
  private readonly openLater = dialogRefOpener();
  private readonly location = inject(LocationService);
  private readonly appCodes = inject(AppCodeLookUpService);
  private readonly scan = inject(ClubCodeScanService);
  private readonly knownClubs = inject(KnownClubFormsService);
  private readonly loginForms = inject(ClubLoginFormsService);
  private readonly helpUrl = helpLink(HELP_LINKS.support.appNewClub);

  private readonly addOptions: readonly AddOption[] = [
    {
      method: ClubAddMethod.list,
      title: 'modules.club_manager/new_club.actions.add_from_list.val',
      icon: 'app-add-club-list',
      open: (element) => this.openClubsListModal(element),
    },
    {
      method: ClubAddMethod.location,
      title: 'modules.club_manager/new_club.actions.find_by_location.val',
      icon: 'app-add-club-location',
      open: (element) => this.openClubsGeolocationListModal(element),
    },
    {
      method: ClubAddMethod.qrCode,
      title: 'modules.club_manager/new_club.actions.scan_qr.val',
      icon: 'app-add-club-qr-code',
      open: (element) => this.openAddNewClubByQRCode(element),
    },
    {
      method: ClubAddMethod.appCode,
      title: 'modules.club_manager/new_club.actions.add_app_code.val',
      icon: 'app-add-club-code',
      open: (element) => this.openAddNewClubByAppCodeForm(element),
    },
  ];

  /** Offers the ways that the platform allows; a single one opens at once. */
  openAddNewClubMenu(presentingElement?: HTMLElement): Observable<unknown> {
    return this.mobileApp.mobileAppCurrent$.pipe(
      take(1),
      switchMap(({ configuration }) => {
        const allowed = configuration?.app_club_add_methods ?? [];
        const options = this.addOptions.filter(({ method }) => allowed.includes(method));
        return options.length === 1
          ? options[0].open(presentingElement)
          : this.menu.open(this.translations.translate('modules.club_manager/labels.new_club.val'), [
              ...options.map(({ title, icon, open }) => ({
                title,
                icon,
                run: () => open(presentingElement).subscribe(),
              })),
              {
                title: 'shared/labels.help.val',
                icon: 'question-mark',
                run: () => this.location.openLink(this.helpUrl, '_blank'),
              },
            ]);
      }),
    );
  }

  /** Speaks once, also when the user closes the form. */
  openAddNewClubByAppCodeForm(presentingElement?: HTMLElement): Observable<void> {
    return this.modalForms
      .create$<AppCodeValue, ClubEssentialData | null>({
        modalTitle$: this.text('modules.auth/labels.login.val'),
        formComponent: { standaloneComponent: AddClubByAppCodeFormComponent },
        buttons: [{ type: 'submit', label$: this.text('shared/actions.confirm.val') }],
        presentingElement,
        afterSubmit$: ({ app_code }) => this.appCodes.findClub(app_code),
        endsWhenClosed: true,
      })
      .pipe(
        switchMap((found) =>
          found ? this.loginForms.openLoginToClubForm({ usedClub: toUsedClub(found), presentingElement }) : EMPTY,
        ),
        defaultIfEmpty(undefined),
      );
  }

  openAddNewClubByQRCode(presentingElement?: HTMLElement): Observable<boolean> {
    return this.scan
      .scanAddress()
      .pipe(
        switchMap((clubFallbackUrl) => this.knownClubs.openAddNewClubByUrlForm({ clubFallbackUrl, presentingElement })),
      );
  }

  /** Speaks once the list is shown. */
  openClubsListModal(presentingElement?: HTMLElement): Observable<void> {
    return this.openClubs({
      title: 'modules.club_manager/new_club.actions.add_from_list.val',
      load: () =>
        import('@features/clubs/clubs-list/clubs-list-modal-content.component').then(
          (m) => m.ClubsListModalContentComponent,
        ),
      presentingElement,
    });
  }

  openClubsGeolocationListModal(presentingElement?: HTMLElement): Observable<void> {
    return this.openClubs({
      title: 'modules.club_manager/labels.find_by_location.val',
      load: () =>
        import('@features/clubs/clubs-nearby/clubs-geolocation-list-modal-content.component').then(
          (m) => m.ClubsGeolocationListModalContentComponent,
        ),
      presentingElement,
    });
  }

  /** A tapped club opens over its list. Further taps wait for that to end. */
  private openClubs({ presentingElement, ...list }: LaterDialog): Observable<void> {
    const chosen$ = new Subject<{ clubId: number; clubUUID: string }>();
    return this.openLater({
      ...list,
      presentingElement,
      componentParams: {
        addNewClubByIdentifiersFormOpenerFn: (clubId: number, clubUUID: string) => chosen$.next({ clubId, clubUUID }),
      },
    }).pipe(
      tap(({ afterClose$ }) =>
        chosen$
          .pipe(
            exhaustMap((club) => this.knownClubs.openAddNewClubByIdentifiersForm({ ...club, presentingElement })),
            takeUntil(afterClose$),
          )
          .subscribe(),
      ),
      map(() => undefined),
    );
  }

  private text(key: string): Observable<string> {
    return this.translations.selectTranslate<string>(key);
  }
}
