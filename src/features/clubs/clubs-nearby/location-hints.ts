import { GeolocationPermissionState as State } from './geolocation-permission-state';

export type LocationAction = 'request' | 'check' | 'close';

export interface LocationHint {
  title: string;
  subTitle: string;
  button: { title: string; action: LocationAction };
  /** Offers the other ways to add a club beside the button. */
  hasWayOut?: boolean;
}

const TRY_AGAIN = { title: 'shared/actions.try_again.val', action: 'check' } as const;

/** What stands in the way of a position, and what to do about it. */
export const LOCATION_HINTS: Readonly<Record<Exclude<State, State.granted>, LocationHint>> = {
  [State.none]: {
    title: 'modules.club_manager/find_by_location.hints.permissions_none.title',
    subTitle: 'modules.club_manager/find_by_location.hints.permissions_none.desc',
    button: {
      title: 'modules.club_manager/find_by_location.actions.allow_find_by_location.val',
      action: 'request',
    },
  },
  [State.denied]: {
    title: 'modules.club_manager/find_by_location.hints.permissions_denied.title',
    subTitle: 'modules.club_manager/find_by_location.hints.permissions_denied.desc',
    button: TRY_AGAIN,
    hasWayOut: true,
  },
  [State.disabled]: {
    title: 'modules.club_manager/find_by_location.hints.permissions_disabled.title',
    subTitle: 'modules.club_manager/find_by_location.hints.permissions_disabled.desc',
    button: TRY_AGAIN,
    hasWayOut: true,
  },
  [State.failed]: {
    title: 'modules.club_manager/find_by_location.hints.permissions_failed.title',
    subTitle: 'modules.club_manager/find_by_location.hints.permissions_failed.desc',
    button: { title: 'modules.club_manager/actions.try_different_method.val', action: 'close' },
  },
};
