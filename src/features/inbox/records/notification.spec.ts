import { notificationCategoryModifier } from '../api/notification-category-modifier';
import { Notification } from './notification';
import { NotificationCategory } from './notification-category';

describe('Notification', () => {
  it.each([
    [41, { post_id: 5, team_id: 2, post_comment_id: 9 }, 'notification-type-new-comment', 9],
    [42, { post_comment_id: 9, parent_comment_id: 3 }, 'notification-type-new-comment', 9],
    [110, { payment_id: 9 }, 'notification-type-attendance-accepted', 9],
    [121, { event_attendance_id: 9 }, 'notification-type-events', 9],
    [107, { event_id: 9 }, 'notification-type-upcoming-event', 9],
    [330, { member_file_id: 9 }, undefined, 9],
    [4242, { icon_name: 'sent', id: 9 }, 'sent', 9],
  ])('reads the payload of type %i', (type, payload, icon, id) => {
    const read = new Notification({ id: 1, type, payload }).payload;
    expect(read).toMatchObject(payload);
    expect(Object.values(read ?? {})).toContain(id);
    expect((read as { icon_name?: string }).icon_name).toBe(icon);
  });

  it.each([
    [2, 'app-recomendation'],
    [70, 'notification-ppc'],
  ])('has the icon of type %i without a payload, too', (type, icon_name) => {
    expect(new Notification({ id: 1, type, payload: null }).payload).toEqual({ icon_name });
  });

  it('has no payload of its own when it only changes a mark', () => {
    expect(new Notification({ id: 1, read_at: null }).payload).toBeUndefined();
  });
});

it('shows the icon of a category, whatever the gateway sends', () => {
  const icons = [0, 5, 7].map((value) => new NotificationCategory({ value, icon: 'sent' }).categoryIconName);
  expect(icons).toEqual(['notification-type-events', 'notification-type-requests', 'notification-type-others']);
});

it.each([
  [3, [{ f: ['category'], o: 'eq', v: 3 }]],
  ['new', [{ f: ['read_at'], o: 'eq', v: null }]],
  ['all', []],
] as const)('asks for the newest notifications of "%s"', (value, filters) => {
  const options = notificationCategoryModifier({ value }, 5);
  expect(options.filter.getInJSON()).toEqual(filters);
  expect(options.parameters).toMatchObject({ sort: '-created_at', items_per_page: 5 });
});
