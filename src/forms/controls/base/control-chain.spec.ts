import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, NG_VALUE_ACCESSOR, ReactiveFormsModule, Validators } from '@angular/forms';
import { markFormAsValidated } from '@forms/validation/mark-form-as-validated';
import type { VersatileComponentData } from '@kit/versatile/versatile-component-data';
import {
  VERSATILE_COMPONENTS_CONFIGURATION,
  VersatileMode,
} from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsConfigurationService } from '@kit/versatile/versatile-components-configuration.service';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VERSATILE_PARENT_COMPONENT } from '@kit/versatile/versatile-parent-component.token';
import { BaseVersatileFormControl } from './base-versatile-form-control.component';
import { CONTROL_SHELL_TEMPLATE } from './control-shell-template';

let arrive: (data: VersatileComponentData) => void;
let implementation: ImplementationComponent;
const remember = (instance: ImplementationComponent) => (implementation = instance);

@Component({ template: '' })
abstract class VersatileNoteComponent extends BaseVersatileFormControl<string> {}

@Component({
  selector: 'qor-test-note',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: NoteComponent, multi: true }],
})
class NoteComponent extends VersatileNoteComponent {
  readonly versatileComponentLoader = () => new Promise<VersatileComponentData>((resolve) => (arrive = resolve));
}

@Component({ template: '' })
class ImplementationComponent extends VersatileNoteComponent {
  readonly shell = inject(VERSATILE_PARENT_COMPONENT);
  focused = 0;

  constructor() {
    super();
    remember(this);
  }

  protected override focusHandler(): void {
    this.focused++;
  }
}

@Component({
  imports: [NoteComponent, ReactiveFormsModule],
  template: `<qor-test-note label="Note" [formControl]="control" (controlBlur)="log.push('left')" #note />`,
})
class PageComponent {
  static updateOn: 'blur' | 'change' = 'change';
  readonly control = new FormControl('old', { validators: Validators.required, updateOn: PageComponent.updateOn });
  readonly log: string[] = [];
}

describe('a control, from the form to its implementation', () => {
  async function openPage(updateOn: 'blur' | 'change' = 'change') {
    PageComponent.updateOn = updateOn;
    const fixture = TestBed.createComponent(PageComponent);
    fixture.detectChanges();
    // The page isn't stable before the code has arrived. A timer may have set another one.
    const settle = async () => {
      for (let pass = 0; pass < 2; pass++) await new Promise((resolve) => setTimeout(resolve, 5));
    };
    const shell = fixture.debugElement.children[0].componentInstance as NoteComponent;
    return { ...fixture.componentInstance, shell, settle };
  }

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: { mode: VersatileMode.touch } },
        VersatileComponentsConfigurationService,
      ],
    });
  });

  it('waits for an implementation that comes late', async () => {
    const { control, shell, settle } = await openPage();
    shell.focus();
    control.setValue('written while loading');
    control.disable();
    await settle();
    arrive({ component: ImplementationComponent });
    await settle();
    const { value$, isDisabled$, label, focused, validationControl } = implementation;
    expect([value$.value, isDisabled$.value, label, focused]).toEqual(['written while loading', true, 'Note', 1]);
    expect(validationControl).toBe(control);
  });

  it.each([
    ['change', ['typed', true], ['typed', true]],
    ['blur', ['old', false], ['typed', true]],
  ] as const)('takes a value over on %s', async (updateOn, afterTyping, afterLeaving) => {
    const { control, log, settle } = await openPage(updateOn);
    arrive({ component: ImplementationComponent });
    await settle();
    implementation.handleModelChange('typed');
    expect([control.value, control.touched]).toEqual(afterTyping);
    implementation.handleBlur();
    expect([control.value, control.touched, log]).toEqual([...afterLeaving, ['left']]);
  });

  it('touches nothing when the control itself sets a value', async () => {
    const { control, settle } = await openPage();
    arrive({ component: ImplementationComponent });
    await settle();
    implementation.handleModelChange('default', { isSilent: true });
    expect([control.value, control.touched]).toEqual(['default', false]);
  });

  it('is wrong only once somebody has changed or submitted it', async () => {
    const { control, settle } = await openPage();
    arrive({ component: ImplementationComponent });
    await settle();
    const seen: boolean[] = [];
    implementation.isControlInvalid$.subscribe((isInvalid) => seen.push(isInvalid));
    await settle();
    control.setValue('');
    expect(seen).toEqual([false]);
    markFormAsValidated(control);
    implementation.handleModelChange('filled');
    expect(seen).toEqual([false, true, false]);
  });
});
