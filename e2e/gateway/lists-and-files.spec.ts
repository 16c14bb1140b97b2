import assert from 'node:assert/strict';
import { randomBytes } from 'node:crypto';
import { after, describe, test } from 'node:test';
import { DemoGateway } from '../lib/demo-gateway.ts';
import { as, ask, encodeFilters } from '../lib/wire.ts';

const gateway = await DemoGateway.start();
after(() => gateway.close());
const headers = as(gateway, 'ann');

interface List {
  data: Record<string, unknown>[];
  meta: { item_count: number };
}
const list = async (path: string) => (await ask(gateway, `GET ${path}`, { headers })).body as List;
const ids = async (query: string) => (await list(`payments?${query}`)).data.map(({ id }) => id);

describe('lists', () => {
  const filters: [filter: Parameters<typeof encodeFilters>[0], expected: number[]][] = [
    [
      ['paid_at', 'eq', null],
      [51, 52, 53],
    ],
    [['paid_at', 'neq', null], [54]],
    [
      ['name', 'contains', 'MEMBER'],
      [51, 54],
    ],
    [['name', 'starts_with', 'club'], [52]],
    [['name', 'ends_with', 'deposit'], [53]],
    [
      ['amount', 'gt', 60],
      [51, 54],
    ],
    [
      ['amount', 'lte', '60'],
      [52, 53],
    ],
    [
      ['id', 'in', [51, 54, 99]],
      [51, 54],
    ],
    [
      ['id', 'nin', [51, 54]],
      [52, 53],
    ],
    [
      ['can', 'eq', 'pay'],
      [51, 52],
    ],
  ];
  for (const [filter, expected] of filters) {
    test(`filter ${filter.join(' ')}`, async () =>
      assert.deepEqual(await ids(`filters=${encodeFilters(filter)}`), expected));
  }

  test('sorting, searching, paging and choosing fields', async () => {
    assert.deepEqual(await ids('sort=-amount,name'), [54, 51, 53, 52]);
    assert.deepEqual(await ids('search=autumn%20membership'), [54]);
    assert.deepEqual(await ids('page=1&items_per_page=3'), [54]);
    const count = await list('payments?items_per_page=0&paginated=1');
    assert.deepEqual([count.data.length, count.meta.item_count], [0, 4]);
    const fieldsOf = async (query: string) => Object.keys((await list(`payments?only=id,name,member${query}`)).data[0]);
    assert.deepEqual(await fieldsOf(''), ['id', 'name']);
    assert.deepEqual(await fieldsOf('&with=member'), ['id', 'name', 'member']);
  });
});

describe('files', () => {
  test('parts may come twice and make up the whole file', async () => {
    const content = randomBytes(25_000);
    const about = { type: 2, size: content.length, filename: 'x-ray photo.jpg', mime_type: 'image/jpeg' };
    const created = await ask(gateway, 'POST files', { headers, body: about });
    assert.equal(created.status, 201);
    const send = (first: number, last: number) =>
      ask(gateway, `PUT ${created.headers.location}`, {
        headers: { ...headers, 'Content-Type': 'image/jpeg', 'Content-Range': `bytes ${first}-${last}/25000` },
        body: content.subarray(first, last + 1),
      });
    const statuses = [];
    for (const part of [0, 1, 1, 2])
      statuses.push((await send(part * 10_000, Math.min(part * 10_000 + 9999, 24_999))).status);
    assert.deepEqual(statuses, [204, 204, 204, 204]);

    const { file_id } = created.body as { file_id: number };
    const link = await ask(gateway, 'POST downloads', { headers, body: { id: file_id } });
    const file = await ask(gateway, `GET ${(link.body as { download_url: string }).download_url}`);
    assert.ok(file.bytes.equals(content));
    assert.match(String(file.headers['content-disposition']), /^attachment/);
  });
});
