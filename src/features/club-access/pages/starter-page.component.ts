import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { defer, switchMap } from 'rxjs';
import { injectLater } from '@core/lib/inject-later';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { AboutMenuService } from '@core/platform/about-menu.service';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { MissingUserInClubService } from '@session/selection/missing-user-in-club.service';

/** The first thing anybody sees: one picture, one promise, one button. */
@Component({
  selector: 'qor-starter-page',
  imports: [IonContent, ResultPageComponent, TranslocoPipe],
  template: `
    <ion-content>
      <qor-result-page
        illustration="qor-welcome-dualtone"
        [title]="'tarnfold_member_app/actions.add_my_club.title' | transloco"
        [subTitle]="'tarnfold_member_app/actions.add_my_club.desc' | transloco"
        [button]="addClubButton"
        [links]="[moreInformationLink]"
      />
    </ion-content>
  `,
})
export class StarterPageComponent {
  private readonly translations = inject(TranslocoService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  // Whoever looks at the page has not asked for the ways into a club yet.
  private readonly clubForms = injectLater(() =>
    import('../pairing/club-manager-modal-forms.service').then((m) => m.ClubManagerModalFormsService),
  );
  private readonly knownClubs = injectLater(() =>
    import('../pairing/known-club-forms.service').then((m) => m.KnownClubFormsService),
  );
  private readonly aboutMenu = inject(AboutMenuService);

  protected readonly addClubButton: ResultPageButton = {
    title$: this.translations.selectTranslate('tarnfold_member_app/actions.add_my_club.val'),
    action: () =>
      defer(this.clubForms)
        .pipe(switchMap((forms) => forms.openAddNewClubMenu(this.outlet?.nativeEl)))
        .subscribe(),
  };
  protected readonly moreInformationLink: ResultPageButton = {
    title$: this.translations.selectTranslate('shared/labels.more_info.val'),
    action: () => this.aboutMenu.openAboutMenu().subscribe(),
  };

  constructor() {
    inject(MissingUserInClubService)
      .observeMissingUserInClub((club) =>
        defer(this.knownClubs).pipe(switchMap((clubs) => clubs.openLoginToNotAddedClub(club, this.outlet?.nativeEl))),
      )
      .pipe(takeUntilDestroyed())
      .subscribe();
  }
}
