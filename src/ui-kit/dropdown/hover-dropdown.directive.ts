import { Directive, Input } from '@angular/core';
import { BaseDropdownDirective } from './base-dropdown.directive';
import type { DropdownTrigger } from './dropdown-initializers.token';
import type { DropdownItem } from './dropdown-item';

/** Offers a list of choices under the pointer; on a phone, when the element is tapped. */
@Directive({ selector: '[qorHoverDropdown]', host: { 'aria-haspopup': 'dialog' } })
export class HoverDropdownDirective extends BaseDropdownDirective {
  @Input() set qorHoverDropdown(items: readonly DropdownItem[] | null | undefined) {
    this.initializedDropdown.setItems(items ?? []);
  }

  protected getTrigger(): DropdownTrigger {
    return 'hover';
  }
}
