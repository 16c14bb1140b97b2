const DAY = 86_400_000;
const two = (value: number): string => String(value).padStart(2, '0');

/** "2026-03-01" in local time. */
export const dateText = (date: Date): string =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** "2026-03-01 18:30:00" in local time, as everything on the wire. */
export const dateTimeText = (date: Date): string =>
  `${dateText(date)} ${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`;

export const now = (): string => dateTimeText(new Date());

export const secondsFromNow = (seconds: number): string => dateTimeText(new Date(Date.now() + seconds * 1000));

/** The date so many days from today; past days are negative. */
export function dayFromToday(days: number): string {
  const noon = new Date();
  noon.setHours(12, 0, 0, 0);
  return dateText(new Date(noon.getTime() + days * DAY));
}

/** That day at a time such as "18:30". */
export const timeOnDay = (days: number, time: string): string => `${dayFromToday(days)} ${time}:00`;

export function ageOn(birthdate: string, today = new Date()): number {
  const [year, month, day] = birthdate.split('-').map(Number);
  const hadBirthday = today.getMonth() + 1 > month || (today.getMonth() + 1 === month && today.getDate() >= day);
  return today.getFullYear() - year - (hadBirthday ? 0 : 1);
}
