/** Which end of a text that is too long is cut. */
export enum EllipsisPosition {
  start = 'start',
  end = 'end',
}
