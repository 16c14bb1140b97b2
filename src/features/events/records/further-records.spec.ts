import { EventComment } from './event-comment';
import { EventSyncConfig } from './event-sync-config';
import { FisIndex } from './fis-index';
import { GameMatch } from './game-match';

describe('The smaller records of events', () => {
  it('count the fields that go their own way', () => {
    expect(new EventSyncConfig({ name: false, place: false, range: true, purpose: null }).disabledFieldsCount).toBe(2);
  });

  it('list the links of a match in their order', () => {
    const match = new GameMatch({
      video_link: 'https://a.example/v',
      report_link: 'https://a.example/r',
      online_link: '',
    });
    expect(Object.keys(match.availableLinks)).toEqual(['report_link', 'video_link']);
  });

  it('know the event of a comment by both names', () => {
    expect(new EventComment({ event_id: 5, base_entity_id: 7 }).event_id).toBe(7);
    expect(new EventComment({ event_id: 5, base_entity_id: null }).base_entity_id).toBe(5);
  });

  it.each([
    [-1, -1, true],
    [0, 0, true],
    [20, 20, true],
    [90, 90, false],
  ])('valid for %s days', (days, count, isSoon) => {
    const today = new Date();
    const valid_till = new Date(today.getFullYear(), today.getMonth(), today.getDate() + days, 12);
    const index = new FisIndex({ valid_till });
    expect([index.expirationDaysCount, index.isExpired, index.isExpiringSoon]).toEqual([count, count < 0, isSoon]);
  });
});
