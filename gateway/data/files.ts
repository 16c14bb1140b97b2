import { collection } from '../core/collection.ts';
import { documents } from './documents.ts';
import { scene } from './drawings/scenes.ts';
import { healthCheckups, memberFiles } from './member-papers.ts';
import { REQUEST_PHOTOS } from './requests.ts';

/** A file that somebody has uploaded, or is about to. */
export interface StoredFile {
  id: number;
  type: number;
  filename: string;
  mime_type: string;
  size: number;
  /** Part of its addresses, so that nobody finds a file by counting. */
  token: string;
}

const POST_ATTACHMENT = 4;
const CLUB_DOCUMENT = 8;
const HEALTH_CHECKUP = 2;
const REQUEST_FILE = 11;
const MEMBER_FILE = 61;

const MIME_TYPES: Record<string, string> = { csv: 'text/csv', pdf: 'application/pdf', svg: 'image/svg+xml' };

/** A paper of a member, as a file. */
const paper = (type: number, { file_id, filename }: { file_id: number; filename: string }): StoredFile => ({
  id: file_id,
  type,
  filename,
  mime_type: MIME_TYPES[filename.split('.').at(-1) ?? 'pdf'],
  size: 31_870,
  token: crypto.randomUUID(),
});

export const files = collection<StoredFile>('files', ({ records }) => [
  {
    id: 91,
    type: POST_ATTACHMENT,
    filename: 'fixtures.pdf',
    mime_type: 'application/pdf',
    size: 48_213,
    token: crypto.randomUUID(),
  },
  ...records(documents)
    .all()
    .flatMap((document) =>
      document.files.map(({ file_id, filename, mime_type, size }) => ({
        id: file_id,
        type: CLUB_DOCUMENT,
        filename,
        mime_type,
        size,
        token: crypto.randomUUID(),
      })),
    ),
  ...records(healthCheckups)
    .all()
    .map((one) => paper(HEALTH_CHECKUP, one)),
  ...records(memberFiles)
    .all()
    .map((one) => paper(MEMBER_FILE, one)),
  ...REQUEST_PHOTOS.map((id) => paper(REQUEST_FILE, { file_id: id, filename: `photo-${id}.svg` })),
]);

/** The bytes of uploaded files; absent for the club's own documents, which are written when somebody opens them. */
export const fileContents = collection<{ id: number; content: Buffer; received: number }>('file-contents', () =>
  REQUEST_PHOTOS.map((id, index) => {
    const content = Buffer.from(scene(index, { club: '#0B6B53', accent: '#EA9000' }));
    return { id, content, received: content.length };
  }),
);
