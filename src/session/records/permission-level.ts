/** From the lowest to the highest: a granted level brings the ones before it, a refused one takes those after it. */
export const PERMISSION_LEVELS = ['access', 'indirect', 'read', 'write'] as const;

export type PermissionLevel = (typeof PERMISSION_LEVELS)[number];

/** The keys that a granted key brings; "write:12" (about records of type 12) brings "read:12" and so on. */
export function impliedPermissions(key: string): string[] {
  return otherLevels(key, (rank) => PERMISSION_LEVELS.slice(0, rank));
}

/** The keys that a refused key takes with it. */
export function higherPermissions(key: string): string[] {
  return otherLevels(key, (rank) => PERMISSION_LEVELS.slice(rank + 1));
}

/** Whether the key is about records that belong to the asked one. */
export function isRelatedPermissionKey(key: string): boolean {
  return key.includes(':');
}

function otherLevels(key: string, choose: (rank: number) => readonly string[]): string[] {
  const [word, relatedType] = key.split(':');
  const rank = PERMISSION_LEVELS.indexOf(word as PermissionLevel);
  if (rank < 0) return [];
  const levels = choose(rank);
  return isRelatedPermissionKey(key) ? levels.map((level) => `${level}:${relatedType}`) : [...levels];
}
