import { inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { BasicPage, type BasicPageData } from './basic-page';
import { PagesRegisterService } from './pages-register.service';

/** Base of the modules that tell the registry their pages when the app starts. */
export abstract class PagesRegistrationModule {
  protected readonly pagesRegisterService = inject(PagesRegisterService);
  protected readonly translateService = inject(TranslocoService);

  constructor() {
    this.registerPages();
  }

  protected abstract registerPages(): void;

  /** A page titled with the translation of its id. */
  protected page(data: Omit<BasicPageData, 'name$'>): BasicPage {
    return new BasicPage({ ...data, name$: this.translateService.selectTranslate<string>(data.id) });
  }
}
