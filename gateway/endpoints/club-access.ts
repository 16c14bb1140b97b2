import { sharedCollection } from '../core/collection.ts';
import { Refusal } from '../core/refusal.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { clubs } from '../data/clubs.ts';
import { qrCodeImage } from '../data/drawings/qr-code.ts';

/** Ways to add a club: 1 by position, 2 by QR code, 3 by app code, 4 from the list. */
const apps = sharedCollection('mobile-apps', () => [
  { id: 1, name: 'Tarnfold', configuration: { app_club_add_methods: [3, 2, 4, 1] } },
]);

export const routes: RouteTable = {
  'GET mobile-apps/current': anyone(({ world }) => world.records(apps).get(1)),

  'GET mobile-app/clubs/{code}': anyone(({ world, params }) => {
    const club = world
      .records(clubs)
      .all()
      .find(({ app_code }) => app_code === params.code);
    if (!club) throw new Refusal('ClubNotFound');
    return club;
  }),

  /** Whoever scans it adds the club. */
  'GET mobile-app/qr-codes/sync_link': anyone(({ club, search }) =>
    qrCodeImage(`http://${club.domain_name}`, Number(search.get('size') ?? 300)),
  ),

  'GET clubs/{id}/{uuid}': anyone(({ world, params }) => {
    const club = world.club(params.id);
    if (club?.uuid !== params.uuid) throw new Refusal('ClubNotFound');
    return club;
  }),
};
