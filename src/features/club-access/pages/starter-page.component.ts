import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { AboutMenuService } from '@core/platform/about-menu.service';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { MissingUserInClubService } from '@session/selection/missing-user-in-club.service';
import { ClubManagerModalFormsService } from '../pairing/club-manager-modal-forms.service';
import { KnownClubFormsService } from '../pairing/known-club-forms.service';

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
  private readonly modalForms = inject(ClubManagerModalFormsService);
  private readonly aboutMenu = inject(AboutMenuService);

  protected readonly addClubButton: ResultPageButton = {
    title$: this.translations.selectTranslate('tarnfold_member_app/actions.add_my_club.val'),
    action: () => this.modalForms.openAddNewClubMenu(this.outlet?.nativeEl).subscribe(),
  };
  protected readonly moreInformationLink: ResultPageButton = {
    title$: this.translations.selectTranslate('shared/labels.more_info.val'),
    action: () => this.aboutMenu.openAboutMenu().subscribe(),
  };

  constructor() {
    const knownClubs = inject(KnownClubFormsService);
    inject(MissingUserInClubService)
      .observeMissingUserInClub((club) => knownClubs.openLoginToNotAddedClub(club, this.outlet?.nativeEl))
      .pipe(takeUntilDestroyed())
      .subscribe();
  }
}
