import type { ValidationErrors } from '@angular/forms';

/** Judges a value without its control. */
export type ValueValidator = (value: unknown) => ValidationErrors | null;
