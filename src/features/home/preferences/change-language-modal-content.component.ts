import { Component, DestroyRef, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { take } from 'rxjs';
import type { LanguageId } from '@core/i18n/language-id';
import { TouchI18nDataAccessService } from '@core/i18n/touch-i18n-data-access.service';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { RestartService } from '@core/platform/restart.service';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { SelectableListItemComponent } from '@kit/selectable-list-item/selectable-list-item.component';

/** The languages of the app, each by its own name. A choice starts the app anew. */
@Component({
  selector: 'qor-change-language-modal-content',
  imports: [ItemListComponent, SelectableListItemComponent],
  template: `
    <qor-item-list>
      @for (language of languages; track language.languageId) {
        <qor-selectable-list-item
          [isSelected]="stored()?.languageId === language.languageId"
          [title]="language.name"
          (selected)="handleSelectLanguage(language.languageId)"
        />
      }
    </qor-item-list>
  `,
  styleUrl: './choices.scss',
})
export class ChangeLanguageModalContentComponent {
  private readonly i18n = inject(TouchI18nDataAccessService);
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly restartService = inject(RestartService);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly languages = this.i18n.getAvailableLanguages();
  protected readonly stored = toSignal(this.i18n.getStoredPreferredLanguage());

  protected handleSelectLanguage(languageId: LanguageId | null): void {
    this.i18n
      .storePreferredLanguage(languageId)
      .pipe(take(1), takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe({ complete: () => this.restart() });
  }

  /** Also when a guard refuses the way back. */
  private restart(): void {
    const profile = this.pages.getRawPage(PROFILE_SETTINGS_PAGES.profileSettings.id);
    const restart = () => this.restartService.restart();
    void this.router.navigateByUrl(profile?.absolutePath ?? '/').then(restart, restart);
  }
}
