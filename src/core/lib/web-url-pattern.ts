/** Finds web addresses in free text, also between angle brackets. A new pattern each time: a global one remembers where it stopped. */
export function webUrlPattern(): RegExp {
  return /(?:https?|ftp):\/\/[^\s/$.?#<>]+\.[^\s<>]+/g;
}
