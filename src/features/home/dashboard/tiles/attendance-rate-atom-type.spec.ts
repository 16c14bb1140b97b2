import { AttendanceRateAtomTypePipe } from './attendance-rate-atom-type.pipe';

it.each([
  [0.8, 'success'],
  [0.79, 'warning'],
  [0.5, 'warning'],
  [0.49, 'danger'],
])('an attendance rate of %d is a %s', (rate, atomType) =>
  expect(new AttendanceRateAtomTypePipe().transform(rate)).toBe(atomType),
);
