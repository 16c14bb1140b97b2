/** Begins a whole phone number: "(+420)777123456". The group holds the digits. */
export function dialCodePrefixPattern(): RegExp {
  return /^\(\+(\d*?)\)/;
}
