/** Where an event takes place: one of the club's places, or a place in words. At most one of the two is set. */
export interface PlaceChoice {
  placeId: number | null;
  place: string | null;
}
