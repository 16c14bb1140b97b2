const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** "yyyy-MM-dd" in local time, as the gateway reads days. */
export function formatWireDate(date: Date): string {
  return `${String(date.getFullYear()).padStart(4, '0')}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

/** "yyyy-MM-dd HH:mm:ss" in local time, without an offset. */
export function formatWireDateTime(date: Date): string {
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':');
  return `${formatWireDate(date)} ${time}`;
}
