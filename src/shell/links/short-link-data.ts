import type { ShortLinkActionId, ShortLinkParamTarget } from './short-link-action';

export type ShortLinkParam = ShortLinkParamTarget & { value: string };

export interface ShortLinkAction {
  id: ShortLinkActionId;
  /** The route, with placeholders. */
  value: string;
  params: readonly ShortLinkParam[];
}

/** What a link says. */
export interface ShortLinkData {
  clubUUID: string;
  clubId: number;
  userId?: number;
  memberId?: number;
  action: ShortLinkAction;
  /** What the link was made for, such as an e-mail. */
  origin?: { type: string; typeIdentifier?: string };
}
