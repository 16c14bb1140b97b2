import { HttpErrorResponse } from '@angular/common/http';
import { gatewayMessageOf } from './gateway-message-of';

describe('gatewayMessageOf', () => {
  it.each([
    ['a refusal', { status: 400, error: { message: 'Back at noon' } }, 'Back at noon'],
    ['no connection', { status: 0, error: new TypeError('Failed to fetch') }, null],
    ['an answer that is no JSON', { status: 200, error: new SyntaxError('Unexpected token <') }, null],
    ['the page of another server', { status: 502, error: '<h1>Bad gateway</h1>' }, null],
  ])('takes only the gateway’s own words: %s', (_, answer, message) => {
    expect(gatewayMessageOf(new HttpErrorResponse(answer))).toBe(message);
  });
});
