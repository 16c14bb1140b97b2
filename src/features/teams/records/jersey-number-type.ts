export enum JerseyNumberType {
  Off = 0,
  On = 1,
}
