import { ChangeDetectorRef, Directive, SimpleChange, inject } from '@angular/core';
import { ButtonComponent } from '@kit/button/button.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { BasePermissionedDirective } from './base-permissioned.directive';

/** Disables a button within a `*qorPermissioned` block that refuses its use, and tells the reason. */
@Directive({ selector: 'qor-button[qorPermissionedButton]', hostDirectives: [TooltipDirective] })
export class PermissionedButtonDirective extends BasePermissionedDirective {
  private readonly button = inject(ButtonComponent, { self: true });
  private readonly changeDetector = inject(ChangeDetectorRef);

  /** As if the page had set the input: the button passes on what it hears of. */
  protected override setDisabled(isDisabled: boolean): void {
    const change = new SimpleChange(this.button.isDisabled, isDisabled, false);
    this.button.isDisabled = isDisabled;
    this.button.ngOnChanges({ isDisabled: change });
    this.changeDetector.markForCheck();
  }
}
