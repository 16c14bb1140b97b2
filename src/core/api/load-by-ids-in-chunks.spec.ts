import { Subject } from 'rxjs';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { loadByIdsInChunks } from './load-by-ids-in-chunks';

describe('loadByIdsInChunks', () => {
  it('gives one list in the order of the ids, whichever answer comes first', () => {
    const answers: { options: DataGridOptions; answer$: Subject<number[]> }[] = [];
    const heard: number[][] = [];
    const ids = Array.from({ length: 120 }, (_, index) => index);
    loadByIdsInChunks({
      ids,
      dataLoader: (options) => {
        const answer$ = new Subject<number[]>();
        answers.push({ options, answer$ });
        return answer$;
      },
    }).subscribe((list) => heard.push(list));
    for (const { options, answer$ } of answers.toReversed()) {
      expect(options.parameters).toMatchObject({ paginated: 0 });
      answer$.next(options.filter.getInJSON()[0].v as number[]);
    }
    expect(answers.map(({ options }) => (options.filter.getInJSON()[0].v as number[]).length)).toEqual([50, 50, 20]);
    expect(heard).toEqual([ids]);
  });

  it('asks nothing without ids', () => {
    const dataLoader = vi.fn();
    const heard: unknown[] = [];
    loadByIdsInChunks({ ids: [], dataLoader }).subscribe((list) => heard.push(list));
    expect(heard).toEqual([[]]);
    expect(dataLoader).not.toHaveBeenCalled();
  });
});
