import { Directive, inject } from '@angular/core';
import { LinkComponent } from '@kit/link/link.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { BasePermissionedDirective } from './base-permissioned.directive';

/** Disables a link within a `*qorPermissioned` block that refuses its use, and tells the reason. */
@Directive({ selector: 'qor-link[qorPermissionedLink]', hostDirectives: [TooltipDirective] })
export class PermissionedLinkDirective extends BasePermissionedDirective {
  private readonly link = inject(LinkComponent, { self: true });

  protected override setDisabled(isDisabled: boolean): void {
    this.link.isDisabled.set(isDisabled);
  }
}
