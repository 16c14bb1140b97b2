import type { IconName } from '@core/graphics/icon-name';

const EXTENSIONS = {
  'file-image': 'jpg png svg jpeg gif',
  'file-pdf': 'pdf',
  'file-word': 'docx doc docm pages',
  'file-text': 'txt',
  'file-video': 'mp4 avi mov amv flv',
  'file-powerpoint': 'ppt pps pptx pptm ppsx ppsm key',
  'file-excel': 'xls xlsx xlsm numbers',
  'file-csv': 'csv',
  'file-archiv': 'zip zipx rar rev',
  'file-sound': 'wav mp3 aac m4a',
} satisfies Partial<Record<IconName, string>>;

const ICONS = new Map(
  Object.entries(EXTENSIONS).flatMap(([icon, extensions]) =>
    extensions.split(' ').map((extension) => [extension, icon as IconName] as const),
  ),
);

/** The icon of a file by its extension, letter case included. */
export function getFileFormatIcon(fileName: string | null | undefined): IconName {
  const [, extension = ''] = /\.([^.]*)$/.exec(fileName ?? '') ?? [];
  return ICONS.get(extension) ?? 'file-file';
}
