import { Refusal } from '../core/refusal.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { ENUMERATORS } from '../data/enumerators.ts';

export const routes: RouteTable = {
  /** Also for the registration form. The list stands under its own name. */
  'GET enums/{name}': anyone(({ params: { name }, language }) => {
    const list = ENUMERATORS[name];
    if (!list) throw new Refusal('NotFound');
    return { [name]: list.map(([value, label], order) => ({ value, label: label[language], order })) };
  }),
};
