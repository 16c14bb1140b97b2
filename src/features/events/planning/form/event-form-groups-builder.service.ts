import { Injectable, inject } from '@angular/core';
import { FormBuilder, type FormGroup, Validators } from '@angular/forms';
import { Subject } from 'rxjs';
import { mergeRecords } from '@core/lib/merge-records';
import type { TeamChooserFormGroup } from '@features/teams/choosing/team-chooser-form';
import type { ApiFieldsMap } from '@forms/validation/map-api-field-path';
import { FormValidators } from '@forms/validation/form-validators';
import { AttendanceVisibility } from '../../records/attendance-visibility';
import { DEFAULT_EVENT_DURATION_MINUTES, DEFAULT_NOTIFY_UPCOMING_MINUTES, type Event } from '../../records/event';
import { EventBonusType } from '../../records/event-bonus-type';
import { EventFeeType } from '../../records/event-fee-type';

const { maxLength, required } = Validators;
const { greaterThan, lowerThan } = FormValidators;

export interface ExtraPartOptions {
  withAutomaticRewardControl?: boolean;
  withVisibleOnCalendarControl?: boolean;
}

type FormEvent = Event | null;

/**
 * The groups of which forms for events are put together. With an event they show its values, without one those of a new
 * event. Controls are named like the fields of events.
 */
@Injectable()
export class EventFormGroupsBuilder {
  private readonly builder = inject(FormBuilder);

  buildTeamChooserFormGroup(event?: FormEvent): TeamChooserFormGroup {
    const groupIds = event?.training_group_ids ?? [];
    return this.builder.group({
      is_for_club: this.builder.control<boolean | null>(event?.is_for_club ?? false),
      team_ids: this.builder.control<number[] | null>(event?.related_team_ids ?? [], required),
      with_training_groups: this.builder.control<boolean | null>(groupIds.length > 0),
      training_group_ids: this.builder.control<number[] | null>(groupIds),
    });
  }

  /** The form that uses it tells others what the chosen type brings along. */
  buildEventTypeChooserFormGroup(event?: FormEvent) {
    const group = this.builder.group({ event_type_id: [event?.event_type_id || null, required] });
    return Object.assign(group, {
      eventTypeHasAttendance$: new Subject<boolean>(),
      eventTypeHasAgenda$: new Subject<boolean>(),
      eventTypeDefaultDuration: DEFAULT_EVENT_DURATION_MINUTES,
      eventTypeDefaultNotifyUpcomingBefore: DEFAULT_NOTIFY_UPCOMING_MINUTES,
    });
  }

  buildExtraPartFormGroup(event?: FormEvent, options: ExtraPartOptions = {}) {
    return this.builder.group({
      comments_enabled: [event ? !!event.comments_enabled : true],
      attendance_visibility: [event ? event.attendance_visibility : AttendanceVisibility.visibleWithoutAttendanceNotes],
      visible_on_web: [!!event?.visible_on_web],
      ...(options.withAutomaticRewardControl && { is_reward_automatic: [!!event?.is_reward_automatic] }),
      ...(options.withVisibleOnCalendarControl && { visible_on_calendar: [!!event?.visible_on_calendar] }),
    });
  }

  buildPlaceChooserFormGroup(event?: FormEvent) {
    return this.builder.group({
      place_id: [event?.place_id || null],
      place: [event?.place || null, maxLength(500)],
    });
  }

  buildRangeChooserFormGroup(event?: FormEvent) {
    return this.builder.group({
      range: this.builder.group({
        from: [event?.range?.from ?? null, [required, lowerThan('to')]],
        to: [event?.range?.to ?? null, [required, greaterThan('from')]],
      }),
    });
  }

  buildPaymentGroupChooserFormGroup(event?: FormEvent) {
    return this.builder.group({
      payment_group_ids: [event?.payment_group_ids ?? null],
      can_pay_extra: [event?.can_pay_extra ?? false],
    });
  }

  buildIsActiveChooserFormGroup(event?: FormEvent) {
    return this.builder.group({ is_active: [event ? !!event.is_active : true] });
  }

  buildEnrollmentRangeChooserFormGroup(event?: FormEvent) {
    return this.builder.group({
      enrollment_range: this.builder.group({
        from: [event?.enrollment_range?.from ?? null, lowerThan('to')],
        to: [event?.enrollment_range?.to ?? null, greaterThan('from')],
      }),
    });
  }

  buildBaseFormPartFormGroup(event?: FormEvent) {
    const choosers = {
      eventTypeChooser: this.buildEventTypeChooserFormGroup(event),
      rangeChooser: this.buildRangeChooserFormGroup(event),
      placeChooser: this.buildPlaceChooserFormGroup(event),
    };
    const own = {
      name: this.builder.control(event?.name || null, [maxLength(100), required]),
      short_description: this.builder.control(event?.short_description || null, maxLength(255)),
      public_screen_description: this.builder.control(event?.public_screen_description || null),
      description: this.builder.control(event?.description || null, {
        validators: maxLength(65_535),
        updateOn: 'change',
      }),
    };
    const group = this.builder.group({ ...choosers, ...own });
    return Object.assign(group, {
      /** The fields of the event, as one flat record. */
      provideEventData: (): Partial<Event> => {
        const { eventTypeChooser, rangeChooser, placeChooser, ...fields } = group.value;
        return mergeRecords<object>([eventTypeChooser ?? {}, rangeChooser ?? {}, placeChooser ?? {}, fields]);
      },
      /** Where the refusals of the gateway belong. */
      provideValidatorFieldsMap: (): ApiFieldsMap =>
        Object.fromEntries([
          ...Object.entries<FormGroup>(choosers).flatMap(([name, chooser]) => pathsIn(name, chooser)),
          ...Object.keys(own).map((name) => [name, name]),
        ]),
    });
  }

  buildBonusChooserFormGroup(event?: FormEvent) {
    return this.builder.group({
      bonus_type: [event?.bonus_type || EventBonusType.none],
      bonus_amount: this.builder.group({ value: [event?.bonus_amount?.value || 0] }),
      bonus_member_account_id: [event?.bonus_member_account_id || null],
    });
  }

  buildFeeChooserFormGroup(event?: FormEvent) {
    return this.builder.group({
      fee_type: [event?.fee_type || EventFeeType.none],
      fee_amount: this.builder.group({ value: [event?.fee_amount?.value || 0] }),
      fee_member_account_id: [event?.fee_member_account_id || null],
      is_fee_automatic: [!!event?.is_fee_automatic],
    });
  }

  /** Null is unlimited, 0 is no place at all. */
  buildCapacityChooserFormGroup(event?: FormEvent) {
    return this.builder.group({
      capacity_main: [event?.capacity_main ?? null],
      capacity_alt: [event ? event.capacity_alt : 0, required],
    });
  }

  buildEventNotificationFormGroup(event?: FormEvent, withNotify = true) {
    return this.builder.group({
      upcoming_notification_type: [event?.upcoming_notification_type || 0],
      notify_upcoming_at: [event?.notify_upcoming_at ?? null],
      ...(withNotify && { notify: [false] }),
    });
  }
}

const pathsIn = (name: string, { controls }: FormGroup): [string, string][] =>
  Object.keys(controls).map((field) => [field, `${name}.${field}`]);
