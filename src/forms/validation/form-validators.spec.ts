import { FormArray, FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { FormValidators } from './form-validators';
import { mapApiFieldPath } from './map-api-field-path';
import { markFormAsValidated } from './mark-form-as-validated';
import { minLengthValidator } from './min-length-validator';

const noon = new Date(2024, 4, 1, 12);
const later = new Date(2024, 4, 1, 13);

describe('FormValidators', () => {
  it.each([
    ['ann@example.org', true],
    ['', true],
    [null, true],
    ['"ann hartley"@example.org', true],
    ['ann@[192.168.1.20]', true],
    ['ann@[192.168.1]', false],
    ['ann@example.o', false],
    ['ann..hartley@example.org', false],
    ['.ann@example.org', false],
    ['ann@example', false],
    ['ann hartley@example.org', false],
    ['ann@example.org, bob@example.org', false],
  ])('takes %j for an e-mail address: %s', (value, isValid) => {
    expect(FormValidators.email(new FormControl(value))).toEqual(isValid ? null : { incorrectEmail: true });
  });

  it('lets blanks stand around an address that is trimmed later', () => {
    const control = new FormControl(' ann@example.org ');
    expect(FormValidators.email(control)).toEqual({ incorrectEmail: true });
    expect(FormValidators.emailTrimmable(control)).toBeNull();
    expect(FormValidators.emailTrimmable(new FormControl('  '))).toEqual({ incorrectEmail: true });
  });

  it.each([
    [null, 'secret', { required: true }],
    ['', 'secret', { fieldsMatch: true }],
    ['secret', 'secret', null],
    ['1', 1, { fieldsMatch: true }],
  ])('compares %j with %j', (repeated, password, errors) => {
    const form = new FormGroup({
      password: new FormControl<unknown>(password),
      repeated: new FormControl(repeated, FormValidators.match('password')),
    });
    form.controls.repeated.updateValueAndValidity();
    expect(form.controls.repeated.errors).toEqual(errors);
  });

  it.each([
    ['greaterThan', noon, new Date(noon), { valueMustBeGreaterThan: noon }],
    ['greaterThanEqual', noon, new Date(noon), null],
    ['greaterThan', later, noon, null],
    ['lowerThan', later, noon, { valueMustBeLowerThan: noon }],
    ['lowerThanEqual', 3, 3, null],
    ['lowerThan', 3, 3, { valueMustBeLowerThan: 3 }],
    ['greaterThan', null, noon, null],
    ['greaterThan', noon, null, null],
  ] as const)('%s: %s and %s', (name, own, other, errors) => {
    const compare = FormValidators[name];
    const control = new FormControl(own);
    new FormGroup({ range: new FormGroup({ own: control, other: new FormControl(other) }) });
    expect([compare('other')(control), compare('range.other')(control)]).toEqual([errors, errors]);
  });

  it('refuses to compare with more than one value', () => {
    const form = new FormGroup({ range: new FormGroup({}), own: new FormControl(1) });
    expect(() => FormValidators.lowerThan('range')(form.controls.own)).toThrow('[QOR-VALIDATORS]');
    expect(() => FormValidators.match('missing')(form.controls.own)).toThrow('[QOR-VALIDATORS]');
    expect(FormValidators.lowerThan('missing')(form.controls.own)).toBeNull();
  });

  it('allows the limits of a date themselves', () => {
    const errorsOf = (validator: ValidatorFn, value: unknown) => validator(new FormControl(value));
    expect(errorsOf(FormValidators.minDate(noon), new Date(noon))).toBeNull();
    expect(errorsOf(FormValidators.maxDate(noon), later)).toEqual({ maxDate: noon });
    expect(errorsOf(FormValidators.minDate(later), noon)).toEqual({ minDate: later });
    expect(errorsOf(FormValidators.minDate(noon), 'no date')).toBeNull();
  });

  it('judges bare values, also with a date as the error', () => {
    const validator = FormValidators.valueValidators(
      minLengthValidator(1),
      () => null,
      () => ({ minDate: noon }),
    );
    expect(validator(new FormControl(null))).toBeNull();
    expect(validator(new FormControl([]))).toEqual({
      minlength: { requiredLength: 1, actualLength: 0 },
      minDate: noon,
    });
  });
});

describe('forms as the gateway sees them', () => {
  it.each([
    ['team_id', { team_id: 'teamChooser.team_id' }, 'teamChooser.team_id'],
    ['items.2.name', { items: 'lines' }, 'lines.2.name'],
    ['a.b.c', { a: 'x', 'a.b': 'y' }, 'y.c'],
    ['a.c', { a: 'x', 'a.b': 'y' }, 'x.c'],
    ['constructor.name', {}, 'constructor.name'],
    ['name', undefined, 'name'],
  ])('find %s with %j at %s', (path, map, expected) => {
    expect(mapApiFieldPath(path, map)).toBe(expected);
  });

  it('show everything that is wrong', () => {
    const name = new FormControl('', Validators.required);
    const form = new FormGroup({ members: new FormArray([new FormGroup({ name })]) });
    const statuses: string[] = [];
    name.statusChanges.subscribe((status) => statuses.push(status));
    markFormAsValidated(form);
    expect([name.dirty, name.touched, statuses]).toEqual([true, true, ['INVALID']]);
  });
});
