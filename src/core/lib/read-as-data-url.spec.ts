import { firstValueFrom } from 'rxjs';
import { readAsDataUrl } from './read-as-data-url';

describe('readAsDataUrl', () => {
  it('reads a file once', async () => {
    expect(await firstValueFrom(readAsDataUrl(new Blob(['abc'], { type: 'text/plain' })))).toBe(
      'data:text/plain;base64,YWJj',
    );
  });
});
