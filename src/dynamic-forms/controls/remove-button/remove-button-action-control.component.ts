import { AsyncPipe } from '@angular/common';
import { Component, computed, effect, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { distinctUntilChanged, map } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { FormControlSubtextComponent } from '@forms/validation-display/form-control-subtext.component';
import { ButtonComponent } from '@kit/button/button.component';
import { DynamicFormPart } from '../../parts/dynamic-form-part.directive';
import { DYNAMIC_FORMS_DYNAMIC_ARRAY_REMOVING_OPTIONS } from '../../sub-forms/dynamic-forms-dynamic-array-removing-options.token';
import { REMOVED_ITEMS_REGISTER } from '../../sub-forms/removed-items-register.token';

/** Removes an item of a sub-form, and brings it back. The gateway removes it when the form is stored. */
@Component({
  selector: 'qor-remove-button-action-control',
  imports: [AsyncPipe, ButtonComponent, FormControlSubtextComponent, TranslocoPipe],
  template: `
    @if (isShown()) {
      <qor-button
        [color]="isRemoved() ? 'systemContrast' : 'danger'"
        [fill]="isRemoved() ? 'outline' : 'link'"
        [isDisabled]="isDisabled$ | async"
        (click)="toggle()"
        (focusout)="handleBlur()"
        >{{ isRemoved() ? ('modules.dynamic_forms/actions.restore_item.val' | transloco) : label }}</qor-button
      >
      <qor-form-control-subtext [baseFormControl]="this" />
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: RemoveButtonActionControlComponent, multi: true }],
})
export class RemoveButtonActionControlComponent extends BaseVersatileFormControl<boolean> {
  private readonly options = inject(DYNAMIC_FORMS_DYNAMIC_ARRAY_REMOVING_OPTIONS, { optional: true });
  private readonly removedItems = inject(REMOVED_ITEMS_REGISTER, { optional: true });
  private readonly part = inject(DynamicFormPart, { optional: true });
  private readonly button = viewChild(ButtonComponent);

  private readonly isRemoved$ = this.value$.pipe(
    map((value) => value === true),
    distinctUntilChanged(),
  );
  protected readonly isRemoved = toSignal(this.isRemoved$, { requireSync: true });
  /** As long as the sub-form would still have enough items, or not too many. */
  protected readonly isShown = computed(() => {
    const { options } = this;
    return !options || !!(this.isRemoved() ? options.canAdd() : options.canRemove());
  });

  constructor() {
    super();
    // Takes the room of its field along.
    effect(() => (this.isShown() ? this.removeHostCssClass('hidden!') : this.addHostCssClass('hidden!')));
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.isRemoved$
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe((isRemoved) => this.report(isRemoved));
  }

  override ngOnDestroy(): void {
    // A button that is gone no longer counts.
    this.options?.toggleRemoveControlState(this._id, true);
    super.ngOnDestroy();
  }

  protected toggle(): void {
    if (!this.isDisabled$.value) this.handleModelChange(this.value$.value !== true);
  }

  /** A tapped button doesn't always get the focus, so every tap counts as leaving it. */
  protected override shouldTriggerOnTouchCallback(): boolean {
    return true;
  }

  protected override focusHandler(): void {
    this.button()?.focus();
  }

  private report(isRemoved: boolean): void {
    this.options?.toggleRemoveControlState(this._id, isRemoved);
    const itemPath = this.part?.fullPath;
    const name = this.ngControl?.name;
    if (itemPath && name !== undefined && name !== null)
      this.removedItems?.toggleRemovedItem(itemPath, this.part?.getFieldFullPath(String(name)) ?? '', isRemoved);
  }
}
