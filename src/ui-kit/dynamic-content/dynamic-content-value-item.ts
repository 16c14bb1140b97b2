/** A value with the name that the gateway has for its type. */
export interface DynamicContentValueItem {
  dataTypeName: string;
  value?: unknown;
  /** Prepared by the gateway: a text, for some types a record. */
  displayValue?: unknown;
}
