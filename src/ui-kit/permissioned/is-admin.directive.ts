import { Directive, TemplateRef, ViewContainerRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { AuthService } from '@session/auth.service';

/** Shows its content to administrators only. */
@Directive({ selector: '[qorIsAdmin]' })
export class IsAdminDirective {
  constructor() {
    const content = inject<TemplateRef<unknown>>(TemplateRef);
    const container = inject(ViewContainerRef);
    inject(AuthService)
      .isUserAdmin()
      .pipe(takeUntilDestroyed())
      .subscribe((isAdmin) => {
        container.clear();
        if (isAdmin) container.createEmbeddedView(content);
      });
  }
}
