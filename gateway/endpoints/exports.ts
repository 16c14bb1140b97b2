import type { Context } from '../core/context.ts';
import type { Filter } from '../core/list-query.ts';
import { needs } from '../core/permissions.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { matches, sorted } from '../core/select.ts';
import { type Sheet, csv, xlsx } from '../core/spreadsheet.ts';
import type { Column, DataView } from '../data-views/data-view.ts';
import { eventAttendancesTable, eventsTable } from '../data-views/events.ts';
import { managementMembers, managementRepresentatives } from '../data-views/members.ts';
import { memberAccountChanges } from '../data-views/member-accounts.ts';
import { supportersView } from '../data-views/supporters.ts';
import { pdf } from '../data/drawings/pdf.ts';
import type { StoredFile } from '../data/files.ts';
import { members } from '../data/members.ts';
import { storeFile } from './files.ts';
import { mayRead } from './members.ts';

interface ExportRequest {
  type: string;
  parameters?: { properties?: string[]; filters?: Filter[]; sorts?: string[] } | null;
  format?: { type: string };
}

const FORMATS: Record<string, { mime_type: string; write: (title: string, rows: Sheet) => Buffer }> = {
  xlsx: {
    mime_type: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    write: (_title, rows) => xlsx(rows),
  },
  csv: { mime_type: 'text/csv', write: (_title, rows) => csv(rows) },
  pdf: {
    mime_type: 'application/pdf',
    write: (title, rows) =>
      pdf(
        title,
        rows.slice(0, 28).map((row) => row.join('  ')),
      ),
  },
};

const formats = (...names: string[]) =>
  names.map((format) => ({ format, mime_type: FORMATS[format].mime_type, extension: format }));

const HANDLERS = [
  {
    id: 'general',
    label: 'The table as it stands',
    note: 'With your columns, filters and order.',
    can_use_sorting: true,
    can_use_filtering: true,
    can_use_properties: true,
    supported_formats: formats('xlsx', 'csv', 'pdf'),
  },
  {
    id: 'everybody',
    label: 'Everybody, for the federation',
    note: 'All rows in the federation’s own order.',
    can_use_sorting: false,
    can_use_filtering: false,
    can_use_properties: false,
    supported_formats: formats('csv'),
  },
];

type Table = Pick<DataView<{ id: number }>, 'columns' | 'defaults' | 'name'> & { rows: (context: Context) => object[] };

const TABLES: Record<string, Table> = {
  members: managementMembers,
  member_representatives: managementRepresentatives,
  supporters: supportersView,
  events: eventsTable,
  event_attendances: eventAttendancesTable,
  member_accounts: memberAccountChanges,
};

const exportHandlers = (context: Context) => ({ data: tableOf(context) && HANDLERS });

export const routes: RouteTable = {
  'GET exports/{view}': exportHandlers,
  'GET exports/{view}/{model}': exportHandlers,
  'POST exports/{view}': needs('members', 'read', write),
  'POST exports/{view}/{model}': needs('members', 'read', write),
  'POST exports/members/{id}': confirmMembership,
};

function tableOf({ params }: Context): Table {
  const table = TABLES[params.view];
  if (!table) throw new Refusal('NotFound');
  return table;
}

/** For the member's own account too. */
function confirmMembership(context: Context) {
  const { id, first_name, last_name, birthdate, member_range } = context.record(members, context.params.id);
  if (!mayRead(context, id)) throw new Refusal('Unauthorized');
  const { club } = context;
  const content = pdf('Proof of membership', [
    `${first_name} ${last_name}, born on ${birthdate}, is a member of ${club.name}`,
    `since ${(member_range as { from: string }).from}.`,
  ]);
  return linksTo(
    context,
    storeFile(context, { type: 0, filename: 'membership.pdf', mime_type: 'application/pdf' }, content),
  );
}

const linksTo = ({ club }: Context, { token, filename }: StoredFile) => ({
  url: `http://${club.domain_name}/server/files/${club.id}/${token}/${filename}`,
  preview_url: `http://${club.domain_name}/server/file-previews/${club.id}/${token}`,
});

function write(context: Context) {
  const table = tableOf(context);
  const { parameters, format } = context.filled('type') as unknown as ExportRequest;
  const { properties: wished, filters = [], sorts = [] } = parameters ?? {};
  const properties = wished?.length ? wished : table.defaults.properties;
  const { mime_type, write: toFile } = FORMATS[format?.type ?? 'xlsx'] ?? FORMATS['xlsx'];
  const columns = properties.map((key) => table.columns.find((column) => column.key === key)).filter((one) => !!one);
  const rows = table
    .rows(context)
    .filter((row) => filters.every((filter) => filter.f[0] === 'can' || matches(row, filter)));
  const content = toFile('Export', toSheet(columns, sorted(rows, sorts)));
  const file = storeFile(
    context,
    { type: 0, filename: `${context.params.view}.${format?.type ?? 'xlsx'}`, mime_type },
    content,
  );
  return linksTo(context, file);
}

const toSheet = (columns: readonly Column[], rows: readonly object[]): Sheet => [
  columns.map(({ label }) => label),
  ...rows.map((row) => columns.map(({ key }) => (row as Record<string, unknown>)[key])),
];
