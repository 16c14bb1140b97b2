export function isBlank(value: unknown): value is null | undefined | '' {
  return value === undefined || value === null || value === '';
}
