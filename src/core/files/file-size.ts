/** In bytes. */
export const FileSize = {
  _1kB: 1024,
  _1MB: 1_048_576,
  _10MB: 10_485_760,
} as const;
