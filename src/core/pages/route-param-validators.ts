/** Decides whether a text may stand for a placeholder of a path. */
export type RouteParamValidator = RegExp | ((value: string) => boolean);

const number = /^[0-9]+$/;
const token = /^[a-zA-Z0-9]+$/;

/** Pages carry these checks in their route data; the app itself applies none of them. */
export const RouteParamValidators = {
  number,
  token,
  maxLength:
    (length: number): RouteParamValidator =>
    (value) =>
      value.length <= length,
  and:
    (validators: readonly RouteParamValidator[]): RouteParamValidator =>
    (value) =>
      validators.every((validator) => passesRouteParamValidator(validator, value)),
  or:
    (validators: readonly RouteParamValidator[]): RouteParamValidator =>
    (value) =>
      validators.some((validator) => passesRouteParamValidator(validator, value)),
  positiveNumber: (value: string): boolean => number.test(value) && Number(value) > 0,
} as const;

export function passesRouteParamValidator(validator: RouteParamValidator, value: string): boolean {
  if (typeof validator === 'function') return validator(value);
  if (validator instanceof RegExp) return validator.test(value);
  throw new Error(`Unsupported route validator '${typeof validator}'`);
}
