/** Shows a file without downloading it, where the app has a preview. */
export abstract class FilePreviewOpener {
  abstract openFilePreview(fileId: number): void;
}
