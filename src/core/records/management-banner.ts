/*
 * Extends the members' banner with what managers control: its own link, limits, period and
 * audience. The counters, the creator and the deletion time are only read. On create, the limits,
 * the period and both team lists get defaults when unset; an update sends only what is set.
 */
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { Banner } from './banner';

/** A banner as the club's managers see it. */
export class ManagementBanner extends Banner {
  /**
   * The link as managers enter it, whereas the inherited `click_url` is only read.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') url?: string | null;
  @Field('Number') views_count?: number | null;
  @Field('Number') clicks_count?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('DateTime') deleted_at?: Date | null;
  /**
   * An unset limit goes out as null on create.
   */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') max_clicks?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') max_views?: number | null;
  /** When the banner is shown. */
  @FieldInCreateFormat(null)
  @FieldInUpdateFormat()
  @Field(NullableDateTimeRange)
  range?: NullableDateTimeRange | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') state?: number | null;
  /** Empty lists: every team sees the banner. */
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') team_ids?: number[] | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') team_group_ids?: number[] | null;
}
