import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { getFormControlByPath } from './get-form-control-by-path';
import { isControlRequired } from './is-control-required';

describe('form controls', () => {
  const name = new FormControl('Ann');
  const city = new FormControl('Brno');
  const form = new FormGroup({ name, addresses: new FormArray([new FormGroup({ city, zip: new FormControl('') })]) });

  it.each([
    ['addresses.0.city', name, city],
    ['zip', city, form.get('addresses.0.zip')],
    ['name', city, null],
    ['name', new FormControl(), null],
  ])('are found at %s', (path, from, control) => expect(getFormControlByPath(path, from)).toBe(control));

  it.each([
    [Validators.required, true],
    [() => ({ selectedCount: true }), true],
    [Validators.email, false],
    [null, false],
  ])('are required or not %#', (validator, isRequired) =>
    expect(isControlRequired(new FormControl('x', validator))).toBe(isRequired),
  );
});
