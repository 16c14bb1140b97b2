/** What a row of the list shows beside the request's own fields. */
export const SECRETARIAT_REQUEST_ITEM_RELATIONS = ['secretariat_request_attachments', 'comments_count'] as const;
