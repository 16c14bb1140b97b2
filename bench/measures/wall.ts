import type { Page } from 'playwright-core';
import { dateTimeText } from '../../gateway/core/dates.ts';
import type { DemoGateway } from '../../e2e/lib/demo-gateway.ts';
import { markVideos } from '../../gateway/data/videos.ts';
import { openPhone } from '../../e2e/lib/phone.ts';
import { storeLogins } from '../../e2e/lib/sign-in.ts';
import { heapSize } from '../heap-size.ts';
import { plainFrame } from '../plain-frame.ts';
import type { Row } from '../row.ts';
import { longestFrame, longestFrameOfBestRound, scrollDown, scrollUp } from '../scroll.ts';
import type { Stage } from '../stage.ts';

const ROUNDS = 3;
const COUNT = 500;
const ARRIVING = 60;
const TEAM = 7;
const TRIPS = 5;

const ANSWERS = ['Yes', 'No', 'Ask me on Thursday'];
const VIDEO = markVideos('<p><a href="https://youtu.be/corner-kicks">Corner kicks</a></p>');

/** A year of a team that writes a lot: pictures, polls and videos. */
export async function measure(stage: Stage): Promise<Row[]> {
  const { browser, app } = stage;
  const plain = await plainFrame(stage);
  app.reset();
  fillWall(app);
  const page = await openPhone(browser);
  await storeLogins(page, app, [{ person: 'max' }]);
  const arriving: number[][] = [];
  const rounds: number[][] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await page.goto(`${app.url}/in-club/boards/teams/${TEAM}`);
    arriving.push(await scrollDown(page, 'qor-touch-post', ARRIVING));
    rounds.push(await scrollUp(page, 'qor-touch-post', COUNT));
  }
  const before = await heapSize(page);
  await scrollOnAndOn(page);
  const growth = (await heapSize(page)) - before;
  await page.context().close();
  app.reset();
  return [
    {
      what: `longest frame while scrolling into ${ARRIVING} new posts, against 3,000 plain rows`,
      measured: longestFrameOfBestRound(arriving) / plain,
      limit: 1,
      unit: 'times',
    },
    {
      what: `longest frame while scrolling through a wall of ${COUNT} posts, against 3,000 plain rows`,
      measured: longestFrame(rounds) / plain,
      limit: 1,
      unit: 'times',
    },
    {
      what: `memory after scrolling up and down there ${TRIPS} times`,
      measured: growth / 1_000_000,
      limit: 5,
      unit: 'MB',
    },
  ];
}

function fillWall(app: DemoGateway): void {
  for (let index = 0; index < COUNT; index++) {
    const id = 1000 + index;
    const created_at = dateTimeText(new Date(Date.now() - (index + 1) * 3_600_000 * 17));
    const hasPoll = index % 5 === 2;
    const pictures = index % 3 ? 0 : (index % 9) + 1;
    app.put('posts', id, {
      type: hasPoll ? 'survey' : '',
      with_survey: hasPoll,
      team_id: TEAM,
      team_ids: [TEAM],
      training_group_ids: [],
      member_id: 101,
      title: index % 2 ? `Training ${index}` : null,
      content: `<p>${'We meet at the gate, in yellow. '.repeat(1 + (index % 12))}</p>${index % 7 ? '' : VIDEO}`,
      is_pinned: false,
      comments_enabled: true,
      created_at,
      updated_at: created_at,
      content_updated_at: null,
      notified_at: null,
      author: { type: 4, name: 'Max Sample', member_id: 101 },
      attachments: [],
      images: Array.from({ length: pictures }, (_, position) => ({
        id: id * 100 + position,
        post_id: id,
        image_id: 11 + position,
        name: `Photo ${position + 1}`,
        description: null,
        position,
      })),
      survey_choices: hasPoll ? ANSWERS.map((label, choice) => ({ id: id * 10 + choice, post_id: id, label })) : [],
      choice_limit: null,
      can_vote_until: null,
      seen_by: [101],
      deleted_at: null,
    });
  }
}

async function scrollOnAndOn(page: Page): Promise<void> {
  await page
    .locator('ion-content [part=scroll]')
    .last()
    .evaluate(async (content, trips) => {
      const nextFrame = () => new Promise(requestAnimationFrame);
      for (let trip = 0; trip < trips; trip++)
        for (const step of [3 * content.clientHeight, -3 * content.clientHeight])
          for (let last = -1; last !== content.scrollTop; await nextFrame()) {
            last = content.scrollTop;
            content.scrollBy(0, step);
          }
    }, TRIPS);
}
