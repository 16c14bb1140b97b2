import { created } from '../core/answer.ts';
import type { Collection } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import { shown } from '../core/lists.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import { type RouteTable, anyone, user } from '../core/routes.ts';
import { files } from '../data/files.ts';
import { type Image, globalImages, images } from '../data/images.ts';
import { downloadLink, storeFile } from './files.ts';

export const routes: RouteTable = { ...imageRoutes('images', images), ...imageRoutes('global-images', globalImages) };

function imageRoutes(path: string, collection: Collection<Image>): RouteTable {
  return {
    [`GET ${path}/{id}`]: user((context) => shown(context, context.record(collection, context.params.id))),
    /** Also for somebody who fills in the registration form. */
    [`POST ${path}`]: anyone((context) => created(shown(context, context.records(collection).add(readImage(context))))),
    [`POST ${path}/{id}/downloads`]: user((context) =>
      download(context, context.record(collection, context.params.id)),
    ),
  };
}

const EXTENSIONS: Record<string, string> = {
  'image/png': 'png',
  'image/jpeg': 'jpg',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'image/svg+xml': 'svg',
};

function readImage({ content, headers }: Context): Omit<Image, 'id'> {
  const mime_type = (headers['content-type'] ?? '').split(';')[0];
  const extension = EXTENSIONS[mime_type];
  if (!extension) throw invalid({ image: 'Only pictures can be uploaded here.' });
  if (!content.length) throw new Refusal('BadRequest', { message: 'The picture is empty.' });
  return {
    name: decodeURIComponent(headers['x-image-name'] ?? 'image'),
    extension,
    mime_type,
    ...sizeOf(content),
    content: extension === 'svg' ? content.toString() : content.toString('base64'),
  };
}

/** Of PNG and JPEG, the two that phones send. */
function sizeOf(content: Buffer): { width: number; height: number } {
  if (content.readUInt8(0) === 0x89) return { width: content.readUInt32BE(16), height: content.readUInt32BE(20) };
  for (let at = 2; at + 9 < content.length && content[at] === 0xff; at += 2 + content.readUInt16BE(at + 2)) {
    const isFrame = content[at + 1] >= 0xc0 && content[at + 1] <= 0xc3;
    if (isFrame) return { width: content.readUInt16BE(at + 7), height: content.readUInt16BE(at + 5) };
  }
  return { width: 0, height: 0 };
}

function download(context: Context, image: Image) {
  const content = Buffer.from(image.content, image.extension === 'svg' ? 'utf8' : 'base64');
  const filename = `${image.name}.${image.extension}`;
  const known = context
    .records(files)
    .all()
    .find((file) => file.filename === filename && file.size === content.length);
  return downloadLink(context, known ?? storeFile(context, { type: 0, filename, mime_type: image.mime_type }, content));
}
