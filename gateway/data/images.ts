import { collection, sharedCollection } from '../core/collection.ts';
import { ageOn } from '../core/dates.ts';
import { squareBanner, wideBanner } from './drawings/adverts.ts';
import { crest } from './drawings/crest.ts';
import { MATCH_PHOTOS } from './drawings/match-photos.ts';
import { portrait } from './drawings/portrait.ts';
import { SCENE_COUNT, scene } from './drawings/scenes.ts';
import { members } from './members.ts';

/** An image as the API gives it: markup for drawings, base64 for everything else. */
export interface Image {
  id: number;
  name: string;
  extension: string;
  mime_type: string;
  width: number;
  height: number;
  content: string;
}

const drawing = (id: number, name: string, width: number, height: number, content: string): Image => ({
  id,
  name,
  extension: 'svg',
  mime_type: 'image/svg+xml',
  width,
  height,
  content,
});

/**
 * 1 is the crest, 2 to 7 hang on the walls, 8 and 9 are banners, 11 to 19 are of a match, a member's portrait is 1000 and
 * the member's number.
 */
export const images = collection<Image>('images', ({ club, records }) => {
  const { secondary, tertiary, primary } = club.ui_settings.color_scheme.light;
  const colors = { club: primary.base, accent: club.id === 12 ? tertiary.base : secondary.base };
  const banner =
    club.id === 12
      ? {
          title: 'Summer camp',
          line: 'A week in the hills. Sign up now!',
          color: secondary.base,
          accent: tertiary.base,
        }
      : { title: 'Hilltop Mile', line: 'Run it with us in June', color: primary.base, accent: secondary.base };
  return [
    drawing(1, club.name, 320, 320, crest(club)),
    ...Array.from({ length: SCENE_COUNT }, (_, index) =>
      drawing(2 + index, `Photo ${index + 1}`, 1600, 1000, scene(index + (club.id === 12 ? 0 : 3), colors)),
    ),
    ...MATCH_PHOTOS.map((draw, index) =>
      drawing(11 + index, `Match ${index + 1}`, 1600, 1000, draw({ home: colors.club, away: '#CF3C4F' })),
    ),
    drawing(8, 'Banner', 1440, 400, wideBanner(banner)),
    drawing(9, 'Banner', 800, 800, squareBanner(banner)),
    ...records(members)
      .all()
      .map(({ id, first_name, birthdate, gender }) => {
        const shirt = id % 3 ? primary.base : secondary.base;
        return drawing(1000 + id, first_name, 400, 400, portrait({ id, age: ageOn(birthdate), gender, shirt }));
      }),
  ];
});

/** Images that all clubs share. */
export const globalImages = sharedCollection<Image>('global-images', () =>
  Array.from({ length: SCENE_COUNT }, (_, index) =>
    drawing(1 + index, `Cover ${index + 1}`, 1600, 1000, scene(index, { club: '#3F4A5A', accent: '#F2B134' })),
  ),
);
