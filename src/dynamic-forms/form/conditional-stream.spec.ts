import { of } from 'rxjs';
import { conditionalStream } from './conditional-stream';

describe('conditionalStream', () => {
  it.each([
    [[true, true], 1],
    [[false, true, false, true], 1],
    [[false], 0],
    [[], 0],
  ])('goes on after %j %i times', (answers, times) => {
    const source = vi.fn();
    conditionalStream(() => of(...answers), 'value', source).subscribe();
    expect(source).toHaveBeenCalledTimes(times);
  });
});
