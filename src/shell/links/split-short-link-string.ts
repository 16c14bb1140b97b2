export interface ShortLinkFields {
  clubUUID: string;
  clubId: string;
  memberId: string;
  userId: string;
  originType: string;
  originTypeIdentifier: string;
  actionId: string;
  params: string[];
}

/** The fields of a link string, all as text: "uuid/club/member-user/origin-identifier/action/parameters…". */
export function splitShortLinkString(linkString: string): ShortLinkFields {
  const [clubUUID, clubId, member = '', origin = '', actionId, ...params] = linkString.split('/');
  const [memberId, userId = ''] = member.split('-');
  const [originType, originTypeIdentifier = ''] = origin.split('-');
  return { clubUUID, clubId, memberId, userId, originType, originTypeIdentifier, actionId, params };
}
