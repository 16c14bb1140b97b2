/** Which ends of a date range a form asks for. */
export enum RangeType {
  FromAndToOption = 0,
  FromOrToRequired = 1,
  FromOptionToRequired = 2,
  FromRequiredToOption = 3,
  FromAndToRequired = 4,
}
