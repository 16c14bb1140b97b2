export interface ListboxOption<T = unknown> {
  label: string;
  value: T;
  isDisabled?: boolean;
}
