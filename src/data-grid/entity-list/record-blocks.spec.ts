import { toRecordBlocks } from './record-blocks';

const upTo = (last: number, first = 1) =>
  Array.from({ length: last - first + 1 }, (_, index) => ({ id: first + index }));
const blocksOf = (ids: { id: number }[], before = toRecordBlocks(upTo(45))) =>
  toRecordBlocks(ids, before).map(({ number, start, records }) => [number, start, records.length]);

describe('toRecordBlocks', () => {
  it.each([
    [
      'nothing changes',
      upTo(45),
      [
        [0, 0, 20],
        [1, 20, 20],
        [2, 40, 5],
      ],
    ],
    [
      'a record comes first',
      [{ id: 99 }, ...upTo(45)],
      [
        [0, 0, 21],
        [1, 21, 20],
        [2, 41, 5],
      ],
    ],
    [
      'the first of a block goes',
      upTo(45).filter(({ id }) => id !== 21),
      [
        [0, 0, 20],
        [1, 20, 19],
        [2, 39, 5],
      ],
    ],
    [
      'a whole block goes',
      upTo(45, 21),
      [
        [1, 0, 20],
        [2, 20, 5],
      ],
    ],
    [
      'another page comes',
      upTo(70),
      [
        [0, 0, 20],
        [1, 20, 20],
        [2, 40, 20],
        [3, 60, 10],
      ],
    ],
    [
      'the order changes',
      upTo(45).reverse(),
      [
        [0, 0, 20],
        [1, 20, 20],
        [2, 40, 5],
      ],
    ],
    ['nothing is left', [], []],
  ])('keeps records in their blocks when %s', (_, records, expected) => expect(blocksOf(records)).toEqual(expected));
});
