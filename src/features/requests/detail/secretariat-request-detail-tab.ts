/** The fragments of the page's address. */
export enum SecretariatRequestDetailTab {
  information = 'information',
  attachments = 'attachments',
  comments = 'comments',
}
