import type { ListedRecord } from './list-changes';

/** Records that the browser draws, or leaves out, together. */
export interface RecordBlock<T> {
  number: number;
  /** Where in the list it begins. */
  start: number;
  records: T[];
}

const SIZE = 20;

/** Each record stays in the block that it had before, so that none is built anew when others come and go. */
export function toRecordBlocks<T extends ListedRecord>(
  records: readonly T[],
  before: readonly RecordBlock<T>[] = [],
): RecordBlock<T>[] {
  const numbers = new Map(before.flatMap((block) => block.records.map(({ id }) => [id, block.number])));
  const known = records.map(({ id }) => numbers.get(id));
  const isKnown = (number: number | undefined): boolean => number !== undefined;
  const lastKnown = known.findLast(isKnown) ?? 0;
  let current = known.find(isKnown) ?? 0;

  const blocks: RecordBlock<T>[] = [];
  for (const [index, record] of records.entries()) {
    const block = blocks.at(-1);
    const isFull = current >= lastKnown && !!block && block.records.length >= SIZE;
    const number = known[index] ?? current + Number(isFull);
    if (number < current) return toRecordBlocks(records);
    if (block && number === current) block.records.push(record);
    else blocks.push({ number, start: index, records: [record] });
    current = number;
  }
  return blocks;
}
