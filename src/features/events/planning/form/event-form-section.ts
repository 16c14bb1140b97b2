import type { IconName } from '@core/graphics/icon-name';
import type { EventFormGroup } from './event-form-group';

/** The parts of the event form that the icons under it open. */
export enum EventFormSection {
  description = 'description',
  period = 'period',
  capacity = 'capacity',
  upcomingNotification = 'upcomingNotification',
  attachments = 'attachments',
  teams = 'teams',
  members = 'members',
  notify = 'notify',
}

type LeadingControl = 'description' | 'period_type' | 'capacity_main' | 'upcoming_notification_type' | 'attachments';

export interface OptionalSection {
  id: EventFormSection;
  /** The section is there while this control is on. */
  leading: LeadingControl;
  icon: IconName;
  /** Translation keys: of the section, and of its icon. */
  name: string;
  tooltip: string;
  /** Can't be changed once the event stands. */
  isForNewEvents?: boolean;
}

/** In the order in which they stand in the form. */
export const OPTIONAL_SECTIONS: readonly OptionalSection[] = [
  {
    id: EventFormSection.description,
    leading: 'description',
    icon: 'detailed-description',
    name: 'shared/labels.description.val',
    tooltip: 'shared/labels.description.val',
  },
  {
    id: EventFormSection.period,
    leading: 'period_type',
    icon: 'repeat',
    name: 'modules.events/event_detail.labels.recurrence.title',
    tooltip: 'modules.events/event_detail.labels.recurrence.title',
    isForNewEvents: true,
  },
  {
    id: EventFormSection.capacity,
    leading: 'capacity_main',
    icon: 'capacity',
    name: 'shared/labels.capacity.val',
    tooltip: 'shared/labels.capacity.val',
  },
  {
    id: EventFormSection.upcomingNotification,
    leading: 'upcoming_notification_type',
    icon: 'app-notification-test',
    name: 'modules.events/labels.upcoming_notification_type.abbr',
    tooltip: 'modules.events/labels.upcoming_notification_type.val',
  },
  {
    id: EventFormSection.attachments,
    leading: 'attachments',
    icon: 'attachment',
    name: 'shared/labels.attachments.val',
    tooltip: 'shared/labels.attachments.val',
    isForNewEvents: true,
  },
];

export const isSectionOn = (form: EventFormGroup, { leading }: OptionalSection): boolean =>
  form.controls[leading].enabled;
