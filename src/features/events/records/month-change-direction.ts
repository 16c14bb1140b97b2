/** Where a calendar moves. */
export enum MonthChangeDirection {
  next = 'next',
  previous = 'previous',
  thisMonth = 'thisMonth',
}
