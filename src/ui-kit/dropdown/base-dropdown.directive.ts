import { Directive, ElementRef, Injector, Input, inject } from '@angular/core';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DROPDOWN_INITIALIZERS, type DropdownTrigger } from './dropdown-initializers.token';

/** What the three kinds of dropdowns have in common. How they look is bound at the root. */
@Directive()
export abstract class BaseDropdownDirective {
  protected readonly initializedDropdown = inject(DROPDOWN_INITIALIZERS)[this.getTrigger()](
    inject(Injector),
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement,
  );

  constructor() {
    this.initializedDropdown.dropdown$.pipe(takeUntilDestroyed()).subscribe();
  }

  @Input() set qorDropdownPosition(position: string | null | undefined) {
    this.initializedDropdown.setPosition(position);
  }

  @Input() set qorDropdownDisabled(isDisabled: boolean) {
    this.initializedDropdown.setIsDisabled(isDisabled);
  }

  @Input() set qorDropdownTitle(title: string | null | undefined) {
    this.initializedDropdown.setTitle(title);
  }

  @Input() set qorDropdownIsFullWidth(isFullWidth: boolean) {
    this.initializedDropdown.setIsFullWidth?.(isFullWidth);
  }

  protected abstract getTrigger(): DropdownTrigger;
}
