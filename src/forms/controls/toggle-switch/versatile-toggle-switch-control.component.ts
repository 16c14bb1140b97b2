import { Component, Input } from '@angular/core';
import { type Observable, Subscription, map, take } from 'rxjs';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/** Answers whether the switch may change. */
export type ToggleSwitchHandler = () => Observable<boolean>;

/** What every look of the toggle switch has in common. */
@Component({ selector: 'qor-versatile-toggle-switch-control', template: '' })
export abstract class VersatileToggleSwitchControlComponent extends BaseVersatileFormControl<boolean> {
  private question = Subscription.EMPTY;

  /** In place of the label while the switch is off. */
  @Input() negativeValueLabel?: string | null;
  @Input() isLoading = false;
  @Input() switchToTrueHandler?: ToggleSwitchHandler;
  @Input() switchToFalseHandler?: ToggleSwitchHandler;

  /** For taps beside the switch itself: they ask first where there is something to ask. */
  handleToggleSwitchClick(): void {
    if (this.isLoading || this.isDisabled$.value) return;
    const isOn = !!this.value$.value;
    const mayChange = isOn ? this.switchToFalseHandler : this.switchToTrueHandler;
    if (!mayChange) return this.handleModelChange(!isOn);
    this.question.unsubscribe();
    this.question = mayChange()
      .pipe(
        take(1),
        map((isAllowed) => isAllowed !== isOn),
      )
      .subscribe((value) => this.handleModelChange(value));
  }

  /** The switch never has the focus on a phone, so every change counts as leaving it. */
  protected override shouldTriggerOnTouchCallback(): boolean {
    return true;
  }

  override ngOnDestroy(): void {
    this.question.unsubscribe();
    super.ngOnDestroy();
  }
}
