/** Shorter texts find too much. */
export const SHORTEST_SEARCH = 3;
