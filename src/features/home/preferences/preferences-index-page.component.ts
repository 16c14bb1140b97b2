import { Component, DestroyRef, inject } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, map, switchMap } from 'rxjs';
import { TouchI18nDataAccessService } from '@core/i18n/touch-i18n-data-access.service';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { PREFERENCES_PAGES } from '@core/pages/preferences-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { COLOR_SCHEME_PREFERENCE_LABELS } from '@kit/color-scheme/color-scheme-preference';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { ColorSchemeActionsService } from './color-scheme-actions.service';
import { I18nActionsService } from './i18n-actions.service';
import { preferredColorSchemeType } from './preferred-color-scheme-type';

/** What belongs to this phone rather than to a club or a member. */
@Component({
  selector: 'qor-tarnfold-member-app-preferences-index-page',
  imports: [DynamicActionListComponent, IonContent, PageColumnComponent, PageHeaderComponent, TranslocoPipe],
  providers: [ColorSchemeActionsService, I18nActionsService],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="pageId | transloco" />
    <ion-content color="light">
      <qor-page-column>
        <qor-dynamic-action-list [heading]="'shared/labels.language.val' | transloco" [items]="currentLanguageItems" />
        <qor-dynamic-action-list
          [heading]="'shared.color_scheme/labels.preferred_color_scheme.val' | transloco"
          [items]="colorSchemeItems"
        />
      </qor-page-column>
    </ion-content>
  `,
})
export class PreferencesIndexPageComponent {
  private readonly i18nActionsService = inject(I18nActionsService);
  private readonly colorSchemeActionsService = inject(ColorSchemeActionsService);
  private readonly translations = inject(TranslocoService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly destroyRef = inject(DestroyRef);

  protected readonly pageId = PREFERENCES_PAGES.index.id;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;

  protected readonly currentLanguageItems: readonly DynamicActionListItem[] = [
    {
      type: 'dialog',
      label$: inject(TouchI18nDataAccessService)
        .getStoredPreferredLanguage()
        .pipe(map(({ name }) => name)),
      action: () => this.open(this.i18nActionsService.openChangeLanguageModal(this.outlet?.nativeEl)),
    },
  ];

  protected readonly colorSchemeItems: readonly DynamicActionListItem[] = [
    {
      type: 'dialog',
      label$: toObservable(preferredColorSchemeType()).pipe(
        switchMap((type) =>
          type ? this.translations.selectTranslate<string>(COLOR_SCHEME_PREFERENCE_LABELS[type]) : EMPTY,
        ),
      ),
      action: () =>
        this.open(this.colorSchemeActionsService.openSetPreferredColorSchemeTypeModal(this.outlet?.nativeEl)),
    },
  ];

  private open(dialog$: Observable<void>): void {
    dialog$.pipe(takeUntilDestroyed({ destroyRef: this.destroyRef })).subscribe();
  }
}
