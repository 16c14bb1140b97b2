import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { type OnlineMeetingLink, parseOnlineMeetingLink } from '@core/lib/parse-online-meeting-link';
import { BoardAuthor } from '@core/values/board-author';
import { DateTimeRange } from '@core/values/date-time-range';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { NumberRange } from '@core/values/number-range';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ValueWithFormatted } from '@core/values/value-with-formatted';
import { CovidInfectivity } from '@features/members/records/covid-infectivity';
import { PaymentGroup } from '@features/payments/records/payment-group';
import { Place } from '@features/places/records/place';
import type { Season } from '@features/teams/records/season';
import { Team } from '@features/teams/records/team';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { AttendanceVisibility } from './attendance-visibility';
import { EventAttachment } from './event-attachment';
import { EventAttachmentType } from './event-attachment-type';
import { EventAttendance } from './event-attendance';
import { EventAttendanceState } from './event-attendance-state';
import { EventAttendants } from './event-attendants';
import { EventBonusType } from './event-bonus-type';
import { EventCalendarAttendants } from './event-calendar-attendants';
import { EventCancellationType } from './event-cancellation-type';
import { EventFeeType } from './event-fee-type';
import * as openness from './event-openness';
import { EventPurpose } from './event-purpose';
import { type EventSpecificType, purposeToSpecificType } from './event-specific-type';
import { type EventSummary, createEventSummary } from './event-summary';
import { EventType } from './event-type';
import { GameMatch } from './game-match';
import { GameTeam } from './game-team';
import { MyEventAttendanceState } from './my-event-attendance-state';
import { NominationEventSummary } from './nomination-event-summary';
import { SimpleEventSummary } from './simple-event-summary';

export const EVENT_REFERENCE_TYPE = REFERENCE_TYPE.event;
/** Of a new event, unless its type says otherwise. */
export const DEFAULT_EVENT_DURATION_MINUTES = 60;
/** How long before a new event its reminder goes out. */
export const DEFAULT_NOTIFY_UPCOMING_MINUTES = 300;

const openTimes = () => NullableDateTimeRange.createEmpty().inCreateFormat;
const anyYears = () => NumberRange.createEmpty().inCreateFormat;

const PURPOSE_TEXTS: Partial<Record<string, string>> = {
  [EventPurpose.application]: 'modules.events/specific_types.labels.application.val',
  [EventPurpose.organizing]: 'tarnfold/specific_types.labels.organizing.val',
  [EventPurpose.nomination]: 'modules.events/specific_types.labels.nomination.val',
};

/** A training, match, camp, meeting: whatever the club puts on a day. */
export class Event extends PermissionedEntity {
  readonly REFERENCE_TYPE = EVENT_REFERENCE_TYPE;

  @Field('Number') id!: number;
  /** Shared by the events of one repetition. */
  @Field('String') group_uuid?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') season_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') short_description?: string | null;
  /** Rich text. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field(DateTimeRange) range?: DateTimeRange | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') event_type_id?: number | null;
  /** One of the club's places; `place` names a place in words, or a meeting on line. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') place_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') place?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') purpose?: EventPurpose | null;
  /** For the whole club instead of teams. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_for_club?: boolean | null;
  /** Cancelled. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_archived?: boolean | null;
  /** Members see only active events. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') visible_on_web?: boolean | null;
  @FieldInCreateFormat(AttendanceVisibility.none)
  @FieldInUpdateFormat()
  @Field('Number')
  attendance_visibility?: AttendanceVisibility | null;
  @Field('DateTime') deleted_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  /** When a trainer last saved the sheet. */
  @Field('DateTime') attendance_saved_at?: Date | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') comments_enabled?: boolean | null;
  @FieldInCreateFormat(0) @FieldInUpdateFormat() @Field('Number') upcoming_notification_type?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('DateTime') notify_upcoming_at?: Date | null;
  @Field('DateTime') upcoming_notified_at?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') agenda?: string | null;
  /** A code of the gateway's enumerator "event_period_type". */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') period_type?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') repetition_end?: Date | null;
  @Field('Number') attendance_saved_by_user_id?: number | null;
  @Field('Number') attendance_saved_by_member_id?: number | null;
  @FieldInCreateFormat(EventBonusType.none)
  @FieldInUpdateFormat()
  @Field('Number')
  bonus_type?: EventBonusType | null;
  @FieldInCreateFormat(null)
  @FieldInUpdateFormat()
  @Field(ValueWithFormatted)
  bonus_amount?: ValueWithFormatted | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') bonus_member_account_id?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_reward_automatic?: boolean | null;
  @FieldInCreateFormat(EventFeeType.none) @FieldInUpdateFormat() @Field('Number') fee_type?: EventFeeType | null;
  @FieldInCreateFormat(null)
  @FieldInUpdateFormat()
  @Field(ValueWithFormatted)
  fee_amount?: ValueWithFormatted | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') fee_member_account_id?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_fee_automatic?: boolean | null;
  /** Whose participation is confirmed joins this team. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') assign_team_id?: number | null;
  /** On the walls of teams. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') visible_on_calendar?: boolean | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') payment_group_ids?: number[] | null;
  /** Attendants are asked for a voluntary contribution. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') can_pay_extra?: boolean | null;
  /** Places; null is unlimited, here and for substitutes. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') capacity_main?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') capacity_alt?: number | null;
  /** When members may answer. */
  @FieldInCreateFormat(openTimes)
  @FieldInUpdateFormat()
  @Field(NullableDateTimeRange)
  enrollment_range?: NullableDateTimeRange | null;
  @FieldInCreateFormat(anyYears) @FieldInUpdateFormat() @Field(NumberRange) birth_year_range?: NumberRange | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') gender?: string | null;
  /** Members are told about the new event or the change. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') notify?: boolean | null;
  /** It has related events, its children. */
  @Field('Boolean') is_parent?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') public_screen_description?: string | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field([EventAttachment]) attachments?: EventAttachment[] | null;
  @FieldInCreateFormat(null) @Field(EventAttendants) attendants?: EventAttendants | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') team_ids?: number[] | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') training_group_ids?: number[] | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Array') sync_config?: unknown[] | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') event_cancellation_type_id?: number | null;
  @FieldInCreateFormat(null)
  @FieldInUpdateFormat()
  @Field(EventCancellationType)
  event_cancellation_type?: EventCancellationType | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') cancellation_note?: string | null;

  // What follows comes only when a query names it.
  @Field(EventType) event_type?: EventType | null;
  @Field([PaymentGroup]) payment_groups?: PaymentGroup[] | null;
  @Field(Place) related_place?: Place | null;
  /** In the same repetition, as the next one. */
  @Field('Number') group_events_count?: number | null;
  @Field('Number') future_events_count?: number | null;
  @Field('Array') related_team_ids?: number[] | null;
  /** Joined in the app. */
  @Field([() => Team]) related_teams?: Team[] | null;
  summary?: EventSummary;
  /** The acting member's; null without an answer. */
  @Field(() => EventAttendance) my_attendance?: EventAttendance | null;
  @Field(MyEventAttendanceState) my_overview_state?: MyEventAttendanceState | null;
  @Field(MyEventAttendanceState) my_team_state?: MyEventAttendanceState | null;
  @Field(EventAttendanceState) attendance_state?: EventAttendanceState | null;
  @Field('Number') comments_count?: number | null;
  @Field('Number') attachments_count?: number | null;
  @Field('Number') children_count?: number | null;
  @Field('Number') unstated_attending_count?: number | null;
  @Field('Number') unstated_bonuses_count?: number | null;
  @Field('Number') unstated_fees_count?: number | null;
  @Field('Number') unstated_rewards_count?: number | null;
  @Field(BoardAuthor) attendance_saved_author?: BoardAuthor | null;
  @Field(GameMatch) game_match?: GameMatch | null;
  @Field(GameTeam) game_team?: GameTeam | null;
  @Field(() => Event) parent?: Event | null;
  @Field(CovidInfectivity) my_covid_infectivity?: CovidInfectivity | null;
  /** It follows a match of the federation. */
  @Field('Boolean') is_synchronized?: boolean | null;
  @Field('String') extra_amount_currency_id?: string | null;
  @Field('String') link?: string | null;
  @Field(EventCalendarAttendants) calendar_attendants?: EventCalendarAttendants | null;

  constructor(data?: unknown) {
    super(data);
    if (isPlainRecord(data)) this.summary = createEventSummary(data['summary'], data['purpose']);
  }

  get isWithoutPurpose(): boolean {
    return this.purpose === EventPurpose.none;
  }

  get hasPurpose(): boolean {
    return !!this.purpose && !this.isWithoutPurpose;
  }

  get isNomination(): boolean {
    return this.purpose === EventPurpose.nomination;
  }

  get isApplication(): boolean {
    return this.purpose === EventPurpose.application;
  }

  get isOrganizing(): boolean {
    return this.purpose === EventPurpose.organizing;
  }

  /** Known only when the type was asked for. */
  get isTraining(): boolean {
    return this.isWithoutPurpose && !!this.event_type?.has_attendance;
  }

  get isSimpleEvent(): boolean {
    return this.isWithoutPurpose && !this.isTraining;
  }

  get specificType(): EventSpecificType | undefined {
    return purposeToSpecificType(this.purpose);
  }

  /** A translation key. */
  get purposeText(): string {
    return PURPOSE_TEXTS[this.purpose ?? ''] ?? 'modules.events/specific_types.labels.simple_event.val';
  }

  get is_past(): boolean {
    return openness.hasEnded(this, new Date());
  }

  get has_started(): boolean {
    return openness.hasStarted(this, new Date());
  }

  get is_future(): boolean {
    return openness.startsLater(this, new Date());
  }

  get is_single_day_event(): boolean {
    return !!this.range?.isSingleDay;
  }

  get is_attendance_closed(): boolean {
    return openness.isSheetClosed(this, new Date());
  }

  get is_closed_before_start(): boolean {
    return openness.isClosedBeforeStart(this, new Date());
  }

  get can_reopen_attendance(): boolean {
    return this.is_closed_before_start;
  }

  get is_present(): boolean {
    return openness.isAhead(this, new Date());
  }

  get is_enrollable(): boolean {
    return openness.isOpenForAnswers(this, new Date());
  }

  get enrollmentStartingInFuture(): boolean {
    return openness.opensLater(this, new Date());
  }

  get lessThenDayBefore(): boolean {
    return openness.startsWithinDay(this, new Date());
  }

  isInSeasonRange({ range }: Season): boolean {
    const [from, to] = [this.range?.from, this.range?.to];
    return !!from && !!to && !!range?.from && !!range.to && to < range.to && from > range.from;
  }

  /** How many members count as coming, substitutes included. */
  get positiveAttendance(): number {
    const { summary } = this;
    if (!summary) return 0;
    if (summary instanceof SimpleEventSummary) return this.simpleAttendance(summary);
    return summary instanceof NominationEventSummary
      ? summary.all_confirmed
      : summary.all_attending + summary.all_confirmed;
  }

  get positiveAttendanceWithoutAlternates(): number {
    const { summary } = this;
    if (!summary) return 0;
    if (summary instanceof SimpleEventSummary) return this.simpleAttendance(summary);
    const confirmed = summary.confirmed ?? 0;
    return summary instanceof NominationEventSummary ? confirmed : (summary.attending ?? 0) + confirmed;
  }

  /** Free places, with those for substitutes; null when there is no limit. */
  get availableCapacity(): number | null {
    const [main, alternate] = [this.capacity_main ?? null, this.capacity_alt ?? null];
    return main === null || alternate === null ? null : Math.max(main + alternate - this.positiveAttendance, 0);
  }

  get availableMainCapacity(): number | null {
    const main = this.capacity_main ?? null;
    return main === null ? null : Math.max(main - this.positiveAttendanceWithoutAlternates, 0);
  }

  get availableAltCapacity(): number | null {
    const [all, main] = [this.availableCapacity, this.availableMainCapacity];
    return all === null || main === null ? null : Math.max(all - main, 0);
  }

  get hasAvailableCapacity(): boolean {
    return this.availableCapacity !== 0;
  }

  get hasSetCapacity(): boolean {
    return this.availableCapacity !== null;
  }

  get mainCapacityIsFull(): boolean {
    return this.availableMainCapacity === 0;
  }

  get hasPaymentGroup(): boolean {
    return !!this.payment_group_ids?.length;
  }

  /** Members pay nothing that they don't want to; false while the groups are unknown. */
  get haveOnlyVoluntaryPaymentGroups(): boolean {
    return !!this.payment_groups?.every(({ amount }) => amount === 0);
  }

  get is_attendance_accessable(): boolean {
    return (this.attendance_visibility ?? AttendanceVisibility.none) > AttendanceVisibility.none;
  }

  /** When the place in words is a web address. */
  get placeLink(): OnlineMeetingLink | null {
    return parseOnlineMeetingLink(this.place);
  }

  get fileAttachments(): EventAttachment[] {
    return this.attachmentsOf(EventAttachmentType.file);
  }

  get documentAttachments(): EventAttachment[] {
    return this.attachmentsOf(EventAttachmentType.document);
  }

  private attachmentsOf(type: EventAttachmentType): EventAttachment[] {
    return (this.attachments ?? []).filter((attachment) => attachment.type === type);
  }

  private simpleAttendance({ players, total }: SimpleEventSummary): number {
    return (this.isTraining ? players : total)?.all_confirmed ?? 0;
  }
}
