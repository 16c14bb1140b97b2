import { CUSTOM_ELEMENTS_SCHEMA, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { throwError } from 'rxjs';
import { ApiValidationError, type ValidationErrorItem } from '@core/errors/api-validation-error';
import { GlobalErrorsVisibility } from '@forms/validation/global-errors-visibility';
import {
  VERSATILE_COMPONENTS_CONFIGURATION,
  VersatileMode,
} from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsConfigurationService } from '@kit/versatile/versatile-components-configuration.service';
import { BaseFormComponent } from './base-form.component';
import { catchApiValidationErrors } from './catch-api-validation-errors';

@Component({
  imports: [ReactiveFormsModule],
  template: `
    <form [formGroup]="form">
      <div><input formControlName="name" /><qor-form-control-errors /></div>
    </form>
  `,
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
})
class OrderFormComponent extends BaseFormComponent {
  override readonly validatorFieldsMap = { team_id: 'teamChooser.team_id' };
  readonly form = this.formBuilder.group({
    name: this.formBuilder.control('', { validators: Validators.required, updateOn: 'blur' }),
    teamChooser: this.formBuilder.group({ team_id: [1] }),
    items: this.formBuilder.array([{ price: 1 }, { price: 2 }].map((item) => this.formBuilder.group(item))),
    locked: this.formBuilder.control({ value: '', disabled: true }),
  });

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(this.form.value.name);
  }
}

describe('BaseFormComponent', () => {
  function openForm() {
    TestBed.configureTestingModule({
      providers: [
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: { mode: VersatileMode.touch } },
        VersatileComponentsConfigurationService,
      ],
    });
    const fixture = TestBed.createComponent(OrderFormComponent);
    fixture.detectChanges();
    const component = fixture.componentInstance;
    const submitted: unknown[] = [];
    component.formSubmit.subscribe((value) => submitted.push(value));
    const field = (fixture.nativeElement as HTMLElement).querySelector('input') as HTMLInputElement;
    document.body.append(fixture.nativeElement as HTMLElement);
    return { fixture, component, submitted, field, errorsAt: (path: string) => component.form.get(path)?.errors };
  }

  it('submits what still stands in the focused field', () => {
    const { component, field, submitted } = openForm();
    field.focus();
    field.value = 'Ann';
    field.dispatchEvent(new Event('input'));
    component.submitForm();
    expect(submitted).toEqual(['Ann']);
  });

  it('goes back to the values that it was given', () => {
    const { component, field, fixture } = openForm();
    component.form.patchValue({ name: 'Ann' });
    fixture.detectChanges();
    field.value = 'Bob';
    for (const event of ['input', 'blur']) field.dispatchEvent(new Event(event));
    fixture.detectChanges();
    expect(component.form.value.name).toBe('Bob');
    component.resetForm();
    expect([component.form.value.name, component.form.value.items]).toEqual(['Ann', [{ price: 1 }, { price: 2 }]]);
  });

  it('leads to the first wrong field', async () => {
    const { component, field, submitted, fixture } = openForm();
    component.submitForm();
    await fixture.whenStable();
    expect([submitted, document.activeElement === field, component.form.controls.name.dirty]).toEqual([[], true, true]);
  });

  const refusal: readonly ValidationErrorItem[] = [
    { fieldPath: 'name', validationError: 'Taken' },
    { fieldPath: 'team_id', validationError: { message: 'Full', languages: { en: 'No place' } } },
    { fieldPath: 'items.1.price', validationError: 'Too low' },
    { fieldPath: 'locked', validationError: 'Locked' },
    { fieldPath: 'limit', validationError: 'One a day' },
  ];

  it.each([
    [undefined, ['name', 'team_id', 'items.1.price', 'locked', 'limit']],
    [GlobalErrorsVisibility.onlyUnknown, ['locked', 'limit']],
    [GlobalErrorsVisibility.none, undefined],
  ])('shows refusals where they belong (%s)', (visibility, listed) => {
    const { component, errorsAt } = openForm();
    const ended = vi.fn();
    throwError(() => new ApiValidationError(refusal))
      .pipe(catchApiValidationErrors(component, visibility))
      .subscribe({ complete: ended });

    expect(ended).toHaveBeenCalled();
    expect(['name', 'teamChooser.team_id', 'items.1.price'].map(errorsAt)).toEqual([
      { apiValidationError: 'Taken' },
      { apiValidationError: { message: 'Full', languages: { en: 'No place' } } },
      { apiValidationError: 'Too low' },
    ]);
    const list = component.form.errors?.['apiValidationError'] as ValidationErrorItem[] | undefined;
    expect(list?.map(({ fieldPath }) => fieldPath)).toEqual(listed);

    component.form.controls.name.setValue('Bob');
    expect([errorsAt('name'), component.form.errors]).toEqual([null, null]);
  });

  it('leaves a refusal to the caller when no form is there to show it', () => {
    const failed = vi.fn();
    const error = new ApiValidationError(refusal);
    throwError(() => error)
      .pipe(catchApiValidationErrors(null))
      .subscribe({ error: failed });
    expect(failed).toHaveBeenCalledWith(error);
  });
});
