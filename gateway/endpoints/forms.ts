import { type RouteTable, anyone } from '../core/routes.ts';
import { formRoutes } from '../forms/form-routes.ts';
import { memberCreation, memberProfile, memberUpdate, representativeUpdate } from '../forms/member-data.ts';
import { registration } from '../forms/registration.ts';
import { everyField, nestedForms, threeSteps } from '../forms/samples.ts';

export const routes: RouteTable = {
  ...formRoutes('auth/member_registration', registration, anyone),
  ...formRoutes('members/data_update/{id}', memberUpdate),
  ...formRoutes('members/custom_data/{id}', memberProfile),
  ...formRoutes('members/create', memberCreation),
  ...formRoutes('members/member_representative/{id}', representativeUpdate),

  // The gallery shows these without a sign-in.
  ...formRoutes('samples/every-field', everyField, anyone),
  ...formRoutes('samples/three-steps', threeSteps, anyone),
  ...formRoutes('samples/nested', nestedForms, anyone),
};
