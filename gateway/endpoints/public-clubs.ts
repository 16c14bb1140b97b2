import { listed } from '../core/lists.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { type Club, clubs } from '../data/clubs.ts';

export const routes: RouteTable = {
  'GET public-clubs/app': anyone((context) =>
    listed(context, context.records(clubs).all(), { search: ['name', 'contact_address_city'] }),
  ),

  /** The nearest first. */
  'GET public-clubs/distance/{latitude}/{longitude}': anyone(({ records, params }) => {
    const distance = ({ latitude, longitude }: Club) =>
      Math.hypot(latitude - Number(params.latitude), (longitude - Number(params.longitude)) * 0.63);
    return {
      data: records(clubs)
        .all()
        .sort((one, other) => distance(one) - distance(other)),
    };
  }),
};
