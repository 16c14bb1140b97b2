export interface ShortLinkContent {
  clubUUID: string;
  clubId: number;
  userId?: number;
  memberId?: number;
  /** "type" or "type-identifier". */
  origin?: string;
  actionId: string;
  params?: readonly (string | number)[];
}

/** `ShortLinkScrambler` and `ShortLinkChecksum`, with the settings of the build. */
export interface ShortLinkTools {
  scrambler: { encode(text: string): string };
  checksum: { hash(linkString: string): string };
}

/** Writes a link as the platform's link generator does, for whoever plays the platform: tests and the demo gateway. */
export function buildShortLinkPath(
  { clubUUID, clubId, userId, memberId, origin = '-', actionId, params = [] }: ShortLinkContent,
  { scrambler, checksum }: ShortLinkTools,
): string {
  const linkString = [clubUUID, clubId, `${memberId ?? ''}-${userId ?? ''}`, origin, actionId, ...params].join('/');
  return `/1${scrambler.encode(`${checksum.hash(linkString)}/${linkString}`)}`;
}
