/** Whatever the year. */
export function isBirthdayDateToday(birthdate: Date | null | undefined): boolean {
  const today = new Date();
  return birthdate?.getMonth() === today.getMonth() && birthdate.getDate() === today.getDate();
}
