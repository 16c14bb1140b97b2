import { stripFileExtension } from '../strip-file-extension';
import { AttachedFile } from './attached-file';
import { ImageRecord } from './image-record';

describe('files', () => {
  it.each([
    ['report.final.pdf', 'file-pdf', 'report.final'],
    ['photo.JPG', 'file-file', 'photo'],
    ['pages', 'file-file', 'pages'],
    ['archive.tar.gz', 'file-file', 'archive.tar'],
    ['song.mp3', 'file-sound', 'song'],
    [null, 'file-file', undefined],
  ])('%s has the icon %s', (filename, icon, name) => {
    expect(new AttachedFile({ filename }).fileFormatIcon).toBe(icon);
    if (filename) expect(stripFileExtension(filename)).toBe(name);
  });

  it('writes SVG pictures as text addresses', () => {
    const image = new ImageRecord({ mime_type: 'image/svg+xml', content: `<svg a="b" c='d'/>` });
    expect(image.srcValue).toBe('data:image/svg+xml,%3Csvg%20a%3D%22b%22%20c%3D%27d%27%2F%3E');
  });
});
