import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, NG_VALUE_ACCESSOR, ReactiveFormsModule, Validators } from '@angular/forms';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { FormControlKind } from '@forms/controls/definitions/form-control-kind';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { markFormAsValidated } from '@forms/validation/mark-form-as-validated';
import { VersatileButtonComponent } from '@kit/button/versatile-button.component';
import {
  VERSATILE_COMPONENTS_CONFIGURATION,
  VersatileMode,
} from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsConfigurationService } from '@kit/versatile/versatile-components-configuration.service';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { DynamicMultipliedValueControlShellComponent } from './dynamic-multiplied-value-control-shell.component';
import { DynamicMultipliedValueControlComponent } from './dynamic-multiplied-value-control.component';

@Component({
  selector: 'qor-test-row',
  imports: [AsyncPipe],
  template: `<input #input [value]="(value$ | async) ?? ''" (input)="handleModelChange(input.value)" />`,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: RowComponent, multi: true }],
})
class RowComponent extends BaseVersatileFormControl<string> {}

@Component({ template: '<ng-content />' })
class TestButtonComponent extends VersatileButtonComponent {
  protected focusHandler(): void {
    return;
  }
}

const TEXTS = {
  'shared/actions.remove.val': 'Remove',
  'shared.forms/controls.multiplied_value.actions.add_control.val': 'Add another',
  'shared.forms/controls.multiplied_value.actions.move_control.val': 'Move, {position} of {count}',
  'shared.forms/validators.labels.control_invalid.val': 'Wrong.',
};

@Component({
  imports: [DynamicMultipliedValueControlShellComponent, ReactiveFormsModule],
  template: `
    <qor-dynamic-multiplied-value-control
      [formControl]="control"
      [minValuesCount]="2"
      [multipliedDynamicControlComponentConfiguration]="row"
      [singleControlValidators]="[required]"
    />
  `,
})
class PageComponent {
  readonly required = Validators.required;
  readonly row = { component: RowComponent, componentStaticInputs: { label: 'Choice' } };
  readonly control = new FormControl<string[] | null>(['a', 'b']);
}

describe('a list of values', () => {
  async function openPage() {
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting(TEXTS),
        {
          provide: VERSATILE_COMPONENTS_DEFINITIONS,
          useValue: { [VersatileKind.button]: async () => ({ component: TestButtonComponent }) },
        },
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: { mode: VersatileMode.touch } },
        VersatileComponentsConfigurationService,
        {
          provide: VERSATILE_FORM_CONTROL_DEFINITIONS,
          useValue: {
            [FormControlKind.dynamicMultipliedValue]: async () => ({
              component: DynamicMultipliedValueControlComponent,
            }),
          },
        },
      ],
    });
    const fixture = TestBed.createComponent(PageComponent);
    const host = fixture.nativeElement as HTMLElement;
    const settle = async (): Promise<void> => {
      for (let pass = 0; pass < 3; pass++) {
        await fixture.whenStable();
        await new Promise((resolve) => setTimeout(resolve, 5));
      }
    };
    const inputs = () => [...host.querySelectorAll('input')];
    await settle();
    return {
      control: fixture.componentInstance.control,
      settle,
      shown: () => inputs().map(({ value }) => value),
      removers: () => host.querySelectorAll<HTMLElement>('qor-icon-button'),
      type: (index: number, text: string) => {
        inputs()[index].value = text;
        inputs()[index].dispatchEvent(new Event('input'));
      },
      press: async (index: number, key: string) => {
        host.querySelectorAll('ion-reorder')[index].dispatchEvent(new KeyboardEvent('keydown', { key }));
        await settle();
      },
      host,
    };
  }

  it('holds what its rows say, without blanks', async () => {
    const { control, type, shown, removers, settle, host } = await openPage();
    expect([shown(), host.querySelector('label')?.textContent.trim()]).toEqual([['a', 'b'], 'Choice']);
    type(0, '');
    expect(control.value).toEqual(['b']);
    await settle();
    expect(removers().length).toBe(1);
    removers()[0].click();
    await settle();
    expect([control.value, shown()]).toEqual([[], ['', '']]);
  });

  it('is wrong while a row is, and keeps a refusal of the gateway', async () => {
    const { control, type, shown, settle } = await openPage();
    type(1, '');
    markFormAsValidated(control);
    expect(control.errors).toEqual({ invalidRows: true });
    type(1, 'c');
    expect([control.errors, control.value]).toEqual([null, ['a', 'c']]);

    control.setErrors({ apiValidationError: 'Too few' });
    await settle();
    expect([control.errors, shown()]).toEqual([{ apiValidationError: 'Too few' }, ['a', 'c']]);
  });

  it('changes its order with the arrow keys', async () => {
    const { control, press, shown, settle } = await openPage();
    await press(0, 'ArrowUp');
    expect(control.value).toEqual(['a', 'b']);
    await press(0, 'ArrowDown');
    await settle();
    expect([control.value, shown()]).toEqual([
      ['b', 'a'],
      ['b', 'a'],
    ]);
    expect(document.activeElement?.ariaLabel).toBe('Move, 2 of 2');
  });

  it('empties its rows when the form is reset', async () => {
    const { control, type, shown, settle } = await openPage();
    control.setValue(['x', 'y', 'z']);
    await settle();
    expect(shown()).toEqual(['x', 'y', 'z']);
    control.reset();
    await settle();
    expect(shown()).toEqual(['', '']);
    type(0, 'new');
    expect(control.value).toEqual(['new']);
  });
});
