import { type PageDescriptors, pageIdsOf } from './page-descriptor';
import { RouteParamValidators } from './route-param-validators';

const { positiveNumber } = RouteParamValidators;
const isPurposeSpecificType = (type: string) => ['nomination', 'application', 'organizing'].includes(type);

export const EVENTS_ROUTE_PATHS = {
  generalPurposeEventsIndex: {
    id: 'modules.events.pages/general.purpose_events_index.val',
    relativePath: ':eventSpecificType',
    paramValidators: { eventSpecificType: isPurposeSpecificType },
  },
  generalPurposeEventDetail: {
    id: 'modules.events.pages/general_purpose_event_detail.val',
    relativePath: ':eventSpecificType/:eventId',
    paramValidators: { eventSpecificType: isPurposeSpecificType, eventId: positiveNumber },
  },
  generalEventsIndex: { id: 'modules.events.pages/general_events_index.val', relativePath: 'events' },
  generalEventDetailResolver: {
    id: 'modules.events.pages/general_event_detail_resolver.val',
    relativePath: 'show-event/:eventId',
    paramValidators: { eventId: positiveNumber },
  },
  managementEventsIndex: { id: 'modules.events.pages/management_events_index.val', relativePath: 'events' },
  managementSettingsEventCancellationTypesIndex: {
    id: 'modules.events.pages/management_settings_event_cancellation_types_index.val',
    relativePath: 'settings/event-cancellation-types',
  },
} as const satisfies PageDescriptors;

/** More pages of club administration, which this app doesn't have; what leads there is offered only where they are. */
const MANAGEMENT_PAGE_IDS = {
  managementEventAttendance: 'modules.events.pages/management_event_presence.val',
  managementEventCreateSpecific: 'modules.events.pages/management_create_event_specific.val',
  managementEventDetail: 'modules.events.pages/management_event_detail.val',
  managementEventUpdate: 'modules.events.pages/management_update_event.val',
} as const;

export const EVENTS_PAGES = { ...pageIdsOf(EVENTS_ROUTE_PATHS), ...MANAGEMENT_PAGE_IDS };
