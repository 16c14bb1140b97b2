import { FormControl, FormGroup } from '@angular/forms';
import { watchControlErrors } from '@forms/validation-display/watch-control-errors';
import { FormValidators } from './form-validators';
import { validateTogether } from './validate-together';

it('takes back what is said about one end once the other has changed', () => {
  const from = new FormControl(new Date(2027, 0, 2), FormValidators.lowerThan('to'));
  const to = new FormControl(new Date(2027, 0, 1), FormValidators.greaterThan('from'));
  const { controls } = new FormGroup({ from, to });
  controls.from.updateValueAndValidity();
  let isWrong: boolean | undefined;
  watchControlErrors(from).subscribe((errors) => (isWrong = !!errors));
  expect(isWrong).toBe(true);

  validateTogether(from, to).subscribe();
  to.setValue(new Date(2027, 0, 15));
  expect(isWrong).toBe(false);
});
