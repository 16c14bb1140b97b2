/*
 * Tests handleToggleSwitchClick of the abstract base class through a bare subclass, without the
 * toolkit or a form.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject, of } from 'rxjs';
import { VersatileToggleSwitchControlComponent } from './versatile-toggle-switch-control.component';

@Component({ template: '' })
class SwitchComponent extends VersatileToggleSwitchControlComponent {}

describe('a tap on the label of a toggle switch', () => {
  let control: SwitchComponent;

  beforeEach(() => (control = TestBed.createComponent(SwitchComponent).componentInstance));

  // Reads the value right after the tap, which suits handlers that answer at once, as those made
  // with of do.
  const tap = (): boolean | null | undefined => {
    control.handleToggleSwitchClick();
    return control.value$.value;
  };

  it('switches, unless the switch can’t be used', () => {
    // The array is filled from left to right: the first tap switches on, the second off.
    expect([tap(), tap()]).toEqual([true, false]);
    control.isLoading = true;
    expect(tap()).toBe(false);
    control.isLoading = false;
    control.setDisabledState(true);
    expect(tap()).toBe(false);
  });

  it('asks first where there is something to ask', () => {
    control.switchToTrueHandler = () => of(false);
    expect(tap()).toBe(false);
    control.switchToTrueHandler = () => of(true);
    expect(tap()).toBe(true);
    // A refusal keeps the state: the switch is on, and false !== true gives true again.
    control.switchToFalseHandler = () => of(false);
    expect(tap()).toBe(true);
    control.switchToFalseHandler = () => of(true);
    expect(tap()).toBe(false);
  });

  it('follows only the latest question', () => {
    const answers = [new Subject<boolean>(), new Subject<boolean>()];
    let asked = 0;
    // Each tap gets the next subject, and the second tap unsubscribes from the first.
    control.switchToTrueHandler = () => answers[asked++];
    tap();
    tap();
    answers[0].next(true);
    // Nothing has been written yet, so the value needn't be exactly false.
    expect(control.value$.value).toBeFalsy();
    answers[1].next(true);
    expect(control.value$.value).toBe(true);
  });
});
