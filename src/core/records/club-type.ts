/** The kinds of club, as the gateway's enumerator "club_type" names them. */
export enum ClubType {
  sport = 'sport',
  community = 'community',
  nursery = 'nursery',
  client = 'client',
}
