/** New tokens of a login, as "auth/tokens" answers. */
export interface TokenAnswer {
  access_token: string;
  /** Absent when the old one stays in force. */
  refresh_token?: string | null;
}
