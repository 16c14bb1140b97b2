/** Finds web addresses in free text. A new pattern each time: a global one remembers where it stopped. */
export function webUrlPattern(): RegExp {
  return /(?:https?|ftp):\/\/[^\s/$.?#]+\.\S+/g;
}
