import { type View, listed, shown } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import type { RouteTable } from '../core/routes.ts';
import { type Document, documents } from '../data/documents.ts';

const view: View<Document> = {
  search: ['name', 'description'],
  always: () => ({ files: undefined }),
  permissions: () => ({ access: true, read: true }),
};

export const routes: RouteTable = {
  'GET documents': needs('documents', 'access', (context) => listed(context, context.records(documents).all(), view)),
  'GET documents/{id}': needs('documents', 'access', (context) =>
    shown(context, context.record(documents, context.params.id), view),
  ),
  /** All of them, whatever the query says. */
  'GET documents/{id}/files': needs('documents', 'access', ({ record, params }) => ({
    data: record(documents, params.id).files,
  })),
};
