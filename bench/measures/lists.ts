import type { DemoGateway } from '../../e2e/lib/demo-gateway.ts';
import { openPhone } from '../../e2e/lib/phone.ts';
import { storeLogins } from '../../e2e/lib/sign-in.ts';
import { dateTimeText } from '../../gateway/core/dates.ts';
import { EVENT_DEFAULTS } from '../../gateway/data/events.ts';
import { plainFrame } from '../plain-frame.ts';
import type { Row } from '../row.ts';
import { longestFrame, scrollUp } from '../scroll.ts';
import type { Stage } from '../stage.ts';

const ROUNDS = 3;
const COUNT = 75;
const TEAM = 7;
const MAX = 101;
/** One of his own: the list shows no others. */
const TEAM_OF_MAX = 5;

interface List {
  path: string;
  row: string;
  fill: (app: DemoGateway, index: number) => void;
}

const hoursAhead = (hours: number) => dateTimeText(new Date(Date.now() + hours * 3_600_000));

const LISTS: Readonly<Record<string, List>> = {
  events: {
    path: 'events/simple',
    row: 'qor-event-item',
    fill: (app, index) => {
      const range = { from: hoursAhead(index * 9 + 1), to: hoursAhead(index * 9 + 2) };
      app.put('events', 5000 + index, { ...EVENT_DEFAULTS, name: `Match ${index}`, team_ids: [TEAM_OF_MAX], range });
    },
  },
  notifications: {
    path: 'inbox/notifications',
    row: 'qor-notification-item',
    fill: (app, index) =>
      app.put('notifications', 5000 + index, {
        member_id: MAX,
        type: 1,
        title: `Training ${index}`,
        body: 'We meet at the gate, in yellow.',
        read_at: index % 2 ? hoursAhead(-1) : null,
        created_at: hoursAhead(-2 - index),
        payload: {},
      }),
  },
  members: {
    path: `boards/teams/${TEAM}/members`,
    row: 'qor-team-member-item-list ion-item',
    fill: (app, index) =>
      app.put('team-members', 5000 + index, {
        team_id: TEAM,
        // Each with a picture of their own.
        member_id: 201 + index,
        is_player: true,
        is_organizer: false,
        position_id: 1 + (index % 4),
        trainer_role_id: null,
      }),
  },
};

/** From the last row up to the first. */
export async function measure(stage: Stage): Promise<Row[]> {
  const { browser, app } = stage;
  const plain = await plainFrame(stage);
  const rows: Row[] = [];
  for (const [name, { path, row, fill }] of Object.entries(LISTS)) {
    app.reset();
    for (let index = 0; index < COUNT; index++) fill(app, index);
    const page = await openPhone(browser);
    await storeLogins(page, app, [{ person: 'max' }]);
    const rounds: number[][] = [];
    for (let round = 0; round < ROUNDS; round++) {
      await page.goto(`${app.url}/in-club/${path}`);
      rounds.push(await scrollUp(page, row, COUNT));
    }
    await page.context().close();
    rows.push({
      what: `longest frame while scrolling ${name}, against 3,000 plain rows`,
      measured: longestFrame(rounds) / plain,
      limit: 1,
      unit: 'times',
    });
  }
  app.reset();
  return rows;
}
