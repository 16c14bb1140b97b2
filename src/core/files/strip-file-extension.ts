export function stripFileExtension(fileName: string): string {
  return fileName.replace(/\.\w+$/, '');
}
