import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';

/** The notice of a team, under the team's id. */
export interface BoardNotice {
  id: number;
  team_id: number;
  content: string | null;
  is_pinned: boolean;
  is_visible: boolean;
  [field: string]: unknown;
}

const NOTICES: Record<number, string> = {
  5: `<p><strong>Car pool to away matches</strong></p><p>We meet at the clubhouse one hour before kick-off. Whoever has free seats writes their name on the list:</p><ul><li>Hartley: 3 seats</li><li>Okafor: 2 seats, with a booster</li><li>Walsh: 4 seats from January on</li></ul><p>What to bring: shin pads, both shirts, a bottle. <a href="https://riverside.example.org/pitches">All pitches on a map</a></p>`,
  9: '<p>Changing room 2 until the spring. The key hangs behind the tea stand.</p>',
};

export const boardNotices = collection<BoardNotice>('board-notices', ({ club }) =>
  Object.entries(club.id === 12 ? NOTICES : {}).map(([team, content]) => ({
    id: Number(team),
    team_id: Number(team),
    content,
    is_pinned: team === '5',
    is_visible: true,
    updated_by_user_id: 10,
    content_updated_at: timeOnDay(-4, '18:20'),
    created_at: timeOnDay(-90, '18:20'),
    updated_at: timeOnDay(-4, '18:20'),
  })),
);
