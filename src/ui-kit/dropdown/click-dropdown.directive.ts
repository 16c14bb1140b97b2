import { Directive, Input } from '@angular/core';
import { BaseDropdownDirective } from './base-dropdown.directive';
import type { DropdownTrigger } from './dropdown-initializers.token';
import type { DropdownItem } from './dropdown-item';

/** Offers a list of choices when the element is clicked. */
@Directive({ selector: '[qorClickDropdown]' })
export class ClickDropdownDirective extends BaseDropdownDirective {
  @Input() set qorClickDropdown(items: readonly DropdownItem[] | null | undefined) {
    this.initializedDropdown.setItems(items ?? []);
  }

  @Input() set qorClickDropdownIsMouseClickSilent(isSilent: boolean) {
    this.initializedDropdown.setIsMouseClickSilent?.(isSilent);
  }

  protected getTrigger(): DropdownTrigger {
    return 'click';
  }
}
