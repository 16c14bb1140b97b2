/*
 * Holds a banner's picture, link and slot, and tells whether the link opens a new window. Fields
 * marked for the create and update formats can be written; the click address and the timestamps
 * are only read.
 */
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import type { BannerFormat } from './banner-format';
import { BannerTarget } from './banner-target';

/** A picture with a link that the club shows to its members. */
export class Banner extends PermissionedEntity {
  /**
   * ManagementBanner inherits this value, so both views of a banner carry the same reference type.
   */
  readonly REFERENCE_TYPE = REFERENCE_TYPE.banner;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') title?: string | null;
  /** Counts the click and leads on. */
  @Field('String') click_url?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') image_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') target?: BannerTarget | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') placement?: BannerFormat | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;

  /**
   * True for `newWindow` alone; a missing, null or unknown target gives false, just like the
   * default.
   */
  get openInNewWindow(): boolean {
    return this.target === BannerTarget.newWindow;
  }
}
