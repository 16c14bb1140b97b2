/** The kit's elements whose look is chosen at run time. */
export enum VersatileKind {
  button = 0,
  spinner = 1,
  badge = 2,
  thumbnail = 3,
  skeleton = 4,
  dynamicValueList = 5,
  cardLink = 6,
  title = 7,
  resultPage = 8,
  dynamicDataSet = 9,
  fulltextListbox = 10,
  fileItem = 11,
  tabs = 12,
}
