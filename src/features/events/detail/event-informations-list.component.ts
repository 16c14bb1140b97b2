import { Component, type TemplateRef, computed, inject, input, viewChild } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { DateRangePipe } from '@core/i18n/date-range.pipe';
import { LocationService } from '@core/platform/location.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PaymentGroupsTotalSumPipe } from '@features/payments/amounts/payment-groups-total-sum.pipe';
import type { Place } from '@features/places/records/place';
import { RestrictionsPipe } from '@features/teams/display/restrictions.pipe';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import type { EventNames } from '../api/events-api.service';
import { EventPlaceComponent } from '../elements/event-place.component';
import type { Event } from '../records/event';
import { withNames } from '../row/follow-names';
import { EventAttendancesCountPipe } from '../status/event-attendances-count.pipe';
import { EventStatusPipe } from '../status/event-status.pipe';
import { EventDetailTab } from './event-detail-tab';

/** A row without a value isn't shown. */
interface InformationRow extends Pick<DynamicValueListItem, 'action' | 'iconName'> {
  label: string;
  value: string | number | TemplateRef<unknown> | null | undefined;
}

/** When, where, for whom, for how many and for how much. */
@Component({
  selector: 'qor-event-informations-list',
  imports: [EventPlaceComponent, TarnfoldDynamicValueListComponent, TranslocoPipe],
  template: `
    <qor-tarnfold-dynamic-value-list
      [heading]="'modules.events/event_detail.labels.basic_info.title' | transloco"
      [values]="rows()"
    />
    <ng-template #place><qor-event-place [event]="named()" [showDrawer]="false" /></ng-template>
  `,
  providers: [DateRangePipe, EventStatusPipe, RestrictionsPipe],
})
export class EventInformationsListComponent {
  private readonly translations = inject(TranslocoService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly location = inject(LocationService);
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  private readonly dateRange = inject(DateRangePipe);
  private readonly eventStatus = inject(EventStatusPipe);
  private readonly restrictions = inject(RestrictionsPipe);
  private readonly totalSum = inject(PaymentGroupsTotalSumPipe);
  private readonly place = viewChild<TemplateRef<unknown>>('place');

  readonly event = input.required<Event>();
  /** Of an event that was read without them; null while they are on their way. */
  readonly names = input<EventNames | null>();

  protected readonly named = computed(() => withNames(this.event(), this.names()));

  protected readonly rows = computed(() =>
    this.rowsOf(this.named()).map(({ label, value, ...row }): DynamicValueListItem => ({
      ...row,
      type: typeof value === 'object' ? 'templateRef' : 'text',
      label$: this.translations.selectTranslate<string>(label),
      labelPosition: 'bottom',
      params: { value },
    })),
  );

  private rowsOf(event: Event): InformationRow[] {
    const { availableMainCapacity, availableAltCapacity, related_place: place } = event;
    return [
      { label: 'modules.events/labels.term.val', value: this.dateRange.transform(event.range) },
      { label: 'modules.events/labels.enrollment.val', value: event.hasPurpose ? this.enrollmentOf(event) : null },
      {
        label: 'modules.events/labels.place.val',
        value: place?.hierarchy_full_name || event.place ? this.place() : this.awaited(event.place_id),
        iconName: event.placeLink ? 'app-external-link' : undefined,
        action: place?.hasCoordinates ? () => this.openAddressOnMap(place) : undefined,
      },
      { label: 'modules.events/labels.teams.val', value: this.teamsOf(event) },
      {
        label: 'modules.events/labels.restrictions.val',
        value: this.restrictions.transform({ yearRange: event.birth_year_range, gender: event.gender }, false),
      },
      {
        label: 'modules.events/labels.capacity.val',
        value: availableMainCapacity === null ? null : this.capacity(availableMainCapacity),
      },
      {
        label: 'modules.events/labels.alternates.val',
        value: availableAltCapacity && event.hasAvailableCapacity ? this.capacity(availableAltCapacity) : null,
      },
      {
        label: 'modules.events/labels.price.val',
        value: event.hasPaymentGroup ? this.totalSum.transform(event.payment_groups) : null,
      },
      { label: 'modules.events/labels.fee.val', value: event.fee_amount?.formatted || null },
      { label: 'modules.events/labels.bonus.val', value: event.bonus_amount?.formatted || null },
      this.attendanceRowOf(event),
    ];
  }

  private attendanceRowOf(event: Event): InformationRow {
    if (!event.isTraining) {
      return { label: 'modules.events/actions.show_simple_event_presence.val', value: event.positiveAttendance };
    }
    return {
      label: 'modules.events/actions.show_training_event_attendance.val',
      value: new EventAttendancesCountPipe().transform(event, this.may('manage')),
      action: this.may('access') ? () => this.navigateToAttendancePage() : undefined,
    };
  }

  private enrollmentOf(event: Event): string {
    const { from, to } = event.enrollment_range ?? {};
    return from && to ? this.dateRange.transform({ from, to }) : this.eventStatus.transform(event, 'val').text;
  }

  private teamsOf({ is_for_club, related_team_ids, related_teams }: Event): string | null {
    if (is_for_club) return this.translations.translate<string>('modules.events/labels.is_for_club.val');
    return related_teams?.map(({ name }) => name).join(', ') || this.awaited(related_team_ids?.length);
  }

  /** Holds the row of a name that is on its way. */
  private awaited(isNamed: unknown): string | null {
    return isNamed && this.names() === null ? '…' : null;
  }

  private capacity(availableCapacity: number): string {
    return this.translations.translate('modules.events/labels.available_capacity_count_variable.val', {
      availableCapacity,
    });
  }

  private may(permission: string): boolean {
    const relatedObjectType = REFERENCE_TYPE.attendance;
    return this.permissions.canActiveMember({ object: this.event(), permission, relatedObjectType });
  }

  private openAddressOnMap({ latitude, longitude }: Place): void {
    if (latitude && longitude) this.location.openMap({ latitude, longitude });
  }

  private navigateToAttendancePage(): void {
    void this.router.navigate([], { relativeTo: this.route, fragment: EventDetailTab.attendance });
  }
}
