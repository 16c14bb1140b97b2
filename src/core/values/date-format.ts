/** How dates travel: local time, no offset. */
export enum DateFormat {
  date = 'yyyy-MM-dd',
  dateTime = 'yyyy-MM-dd HH:mm:ss',
}
