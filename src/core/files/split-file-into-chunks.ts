export interface FileChunk {
  index: number;
  firstByte: number;
  lastByte: number;
  content: Blob;
}

export function splitFileIntoChunks(file: Blob, chunkSize: number): FileChunk[] {
  return Array.from({ length: Math.ceil(file.size / chunkSize) }, (_, index) => {
    const firstByte = index * chunkSize;
    const end = Math.min(firstByte + chunkSize, file.size);
    return { index, firstByte, lastByte: end - 1, content: file.slice(firstByte, end) };
  });
}

/** The part's place in the file, as the `Content-Range` header tells it. */
export function contentRangeOf({ firstByte, lastByte }: FileChunk, totalSize: number): string {
  return `bytes ${firstByte}-${lastByte}/${totalSize}`;
}
