/**
 * The keys of preferences that belong to one club begin so: the ids of users and members are the clubs' own, and the same
 * numbers may mean somebody else in another one. They go when the phone leaves the club.
 */
export function inClubPreferenceKey(name: string, clubUUID = ''): string {
  return `${name}::${clubUUID}::`;
}

export function isPreferenceOfClub(key: string, clubUUID: string): boolean {
  return key.includes(inClubPreferenceKey('', clubUUID));
}
