import { maskSecrets } from '@core/errors/mask-secrets';

export interface StorageEntry {
  key: string;
  value: unknown;
}

/** A stored text as what it stands for, without its secrets. */
export function readStorageEntry({ key, value }: { key: string; value: string | null }): StorageEntry {
  return { key, value: maskSecrets(value === null ? null : parse(value)) };
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
