/** Where the platform helps its users. */
export const helpSettings = {
  /** Leads to the pages named in `HELP_LINKS`. */
  linkServiceUrl: 'https://links.example.com',
  supportEmail: 'support@example.com',
};
