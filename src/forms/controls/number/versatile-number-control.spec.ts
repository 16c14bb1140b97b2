import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, type NgControl } from '@angular/forms';
import { VersatileNumberControlComponent } from './versatile-number-control.component';

@Component({ template: '' })
class SteppedComponent extends VersatileNumberControlComponent {}

type Settings = Partial<Pick<VersatileNumberControlComponent, 'max' | 'min' | 'step'>>;

describe('the steps of a number control', () => {
  it.each<[number | null, Settings, number | null, number | null]>([
    [null, {}, 1, 1],
    [1, {}, 2, 1],
    [null, { min: 0 }, 0, 0],
    [0, { min: 0 }, 1, 0],
    [null, { min: null }, 1, -1],
    [10, { max: 10 }, 10, 9],
    [9.5, { max: 10 }, 9.5, 8.5],
    [9, { max: 10 }, 10, 8],
    [2, { step: 0.5 }, 2.5, 1.5],
    [-5, {}, -4, -5],
  ])('from %j with %j: plus gives %j, minus %j', (start, settings, more, less) => {
    const control = Object.assign(TestBed.createComponent(SteppedComponent).componentInstance, settings);
    const step = (press: 'handleDecrease' | 'handleIncrease') => {
      control.writeValue(start);
      control[press]();
      return control.value$.value;
    };
    expect([step('handleIncrease'), step('handleDecrease')]).toEqual([more, less]);
    control.setDisabledState(true);
    expect(step('handleIncrease')).toBe(start);
  });

  it('reach a form that waits for its fields to be left', () => {
    const control = TestBed.createComponent(SteppedComponent).componentInstance;
    const touched = vi.fn();
    control.registerOnTouched(touched);
    control.ngControl = { control: new FormControl(1, { updateOn: 'blur' }) } as unknown as NgControl;
    control.handleIncrease();
    expect(touched).toHaveBeenCalledWith(1);
  });
});
