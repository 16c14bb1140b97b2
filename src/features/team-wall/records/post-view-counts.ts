import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

const ID_LENGTH = 10;

/** How often somebody has seen a post, and by which way. */
export abstract class PostViewCounts extends BaseEntity {
  /** The gateway gives none; lists need one to keep their rows. */
  readonly id = Math.random().toString(36).slice(2).padEnd(ID_LENGTH, '0').slice(0, ID_LENGTH);

  @Field('Number') total_views_count?: number | null;
  @Field('Number') web_views_count?: number | null;
  @Field('Number') app_views_count?: number | null;
  @Field('Number') mails_open_count?: number | null;
  @Field('Number') mails_delivery_count?: number | null;
  @Field('DateTime') mail_delivery_at?: Date | null;
  @Field('DateTime') mail_last_opened_at?: Date | null;
  @Field('DateTime') last_web_view_at?: Date | null;
  @Field('DateTime') last_app_view_at?: Date | null;
  @Field('DateTime') last_view_at?: Date | null;
}
