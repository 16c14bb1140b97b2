import { type Answer, bytes, created, noContent } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { Refusal } from '../core/refusal.ts';
import { type RouteTable, anyone, user } from '../core/routes.ts';
import { pdf } from '../data/drawings/pdf.ts';
import { scene } from '../data/drawings/scenes.ts';
import { type StoredFile, fileContents, files } from '../data/files.ts';

export const routes: RouteTable = {
  /** Also for somebody who fills in the registration form, as the upload itself. */
  'POST files': anyone((context) => {
    const { type, size, filename, mime_type } = context.filled('type', 'size', 'filename', 'mime_type');
    const file = context.records(files).add({
      type: Number(type),
      size: Number(size),
      filename: String(filename),
      mime_type: String(mime_type),
      token: crypto.randomUUID(),
    });
    return created({ file_id: file.id, mime_type }, { Location: `/api/v2/uploads/${file.token}` });
  }),

  'PUT uploads/{token}': anyone(receive),

  'DELETE files/{id}': user(({ record, records, params }) => {
    record(files, params.id);
    records(files).remove(params.id);
    return noContent();
  }),

  'POST downloads': user((context) => downloadLink(context, context.record(files, context.filled('id')['id']))),

  'POST file-previews': user((context) => {
    const file = context.record(files, context.filled('id')['id']);
    const { club } = context;
    return {
      preview_url: `http://${club.domain_name}/server/file-previews/${club.id}/${file.token}`,
      mime_type: file.mime_type,
    };
  }),

  'GET /server/file-previews/{club}/{token}': anyone((context) => {
    const file = fileByToken(context);
    return bytes(contentOf(context, file), file.mime_type, { 'Content-Disposition': 'inline' });
  }),

  'GET /server/files/{club}/{token}/{name}': anyone((context) => {
    const file = fileByToken(context);
    const name = encodeURIComponent(file.filename);
    return bytes(contentOf(context, file), file.mime_type, {
      'Content-Disposition': `attachment; filename="${name}"; filename*=UTF-8''${name}`,
    });
  }),
};

export const downloadLink = ({ club }: Context, { token, filename, mime_type }: StoredFile) => ({
  download_domain: club.domain_name,
  download_url: `/server/files/${club.id}/${token}/${encodeURIComponent(filename)}`,
  filename,
  mime_type,
});

export function storeFile(
  { records }: Context,
  about: Pick<StoredFile, 'type' | 'filename' | 'mime_type'>,
  content: Buffer,
): StoredFile {
  const file = records(files).add({ ...about, size: content.length, token: crypto.randomUUID() });
  records(fileContents).add({ id: file.id, content, received: content.length });
  return file;
}

/** A whole file, or one part of it; a part that comes again simply replaces itself. */
function receive({ records, params, headers, content }: Context): Answer {
  const file = records(files)
    .all()
    .find(({ token }) => token === params.token);
  if (!file) throw new Refusal('NotFound');
  const range = /^bytes (\d+)-(\d+)\/(\d+)$/.exec(headers['content-range'] ?? '');
  const [first, last, total] = range ? range.slice(1).map(Number) : [0, content.length - 1, content.length];
  if (total !== file.size || last - first + 1 !== content.length) {
    throw new Refusal('BadRequest', { message: 'This part does not fit into the file.' });
  }
  const stored = records(fileContents).get(file.id) ?? { id: file.id, content: Buffer.alloc(total), received: 0 };
  if (first > stored.received) throw new Refusal('Conflict', { message: 'A part before this one is missing.' });
  content.copy(stored.content, first);
  stored.received = Math.max(stored.received, last + 1);
  records(fileContents).add(stored);
  return noContent();
}

/** Addresses that a browser opens by itself carry no headers: the club stands in the path. */
function fileByToken({ world, params }: Context): StoredFile & { clubId: number } {
  const club = world.club(params.club);
  const file =
    club &&
    world
      .records(files, club)
      .all()
      .find(({ token }) => token === params.token);
  if (!file) throw new Refusal('NotFound');
  return { ...file, clubId: club.id };
}

function contentOf({ world }: Context, file: StoredFile & { clubId: number }): Buffer {
  const club = world.club(file.clubId);
  const stored = world.records(fileContents, club).get(file.id);
  if (stored) return stored.content;
  if (file.mime_type === 'image/svg+xml') {
    return Buffer.from(scene(file.id, { club: '#0B4F8A', accent: '#F2B134' }));
  }
  if (file.mime_type === 'text/csv') return Buffer.from('Month;Goals\nOctober;2\nNovember;1\n');
  const title = file.filename.replace('.pdf', '').replaceAll('-', ' ');
  return pdf(title[0].toUpperCase() + title.slice(1), [
    `${club?.name}, this season`,
    'This is a document of the demo club.',
    'Questions? Ask at the clubhouse or write to us.',
  ]);
}
