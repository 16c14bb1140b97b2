import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { IconComponent } from '@kit/icon/icon.component';
import { VersatilePostSearchbarComponent } from './versatile-post-searchbar.component';

@Component({
  selector: 'qor-touch-post-searchbar',
  imports: [IconComponent, TranslocoPipe],
  template: `
    <label>
      <qor-icon icon="search" width="16px" />
      <input
        enterkeyhint="search"
        inputmode="search"
        type="search"
        [attr.aria-label]="'modules.posts/actions.search_posts.val' | transloco"
        [placeholder]="'modules.posts/actions.search_posts.val' | transloco"
        [value]="text()"
        (input)="text.set(field.value)"
        (keyup.enter)="field.blur(); handleSearchedText(field.value)"
        #field
      />
    </label>
  `,
  styles: `
    label {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
      min-height: var(--qor-touch-target);
      padding-inline: var(--qor-space-4);
      border-radius: var(--qor-radius-full);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);
      color: var(--theme-color-medium-text);

      &:focus-within {
        outline: 2px solid var(--theme-color-secondary-text);
      }
    }

    qor-icon {
      flex: none;
    }

    input {
      flex: 1;
      min-width: 0;
      border: 0;
      outline: 0;
      background: none;
      color: var(--ion-text-color);
      font: inherit;
      appearance: none;

      &::placeholder {
        color: var(--theme-color-medium-text);
        opacity: 1;
      }
    }
  `,
})
export class TouchPostSearchbarComponent extends VersatilePostSearchbarComponent {
  private readonly router = inject(Router);
  private readonly searchPage = inject(PagesRegisterService).getRawPage(TEAMS_PAGES.generalTeamsPostsSearchIndex);

  handleSearchedText(text: string): void {
    if (this.clearInputOnSearch) this.text.set('');
    const fulltext = text.trim();
    if (!fulltext || !this.searchPage) return;
    const queryParams = this.teamId ? { fulltext, team_id: this.teamId } : { fulltext };
    void this.router.navigate([this.searchPage.absolutePath], { queryParams });
  }
}
