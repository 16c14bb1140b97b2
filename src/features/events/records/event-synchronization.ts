import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { EventSyncConfig } from './event-sync-config';

const FEDERATION_MATCHES = 2;

export class EventSynchronization extends BaseEntity {
  @FieldInCreateFormat(FEDERATION_MATCHES) @FieldInUpdateFormat() @Field('Number') service?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(EventSyncConfig) config?: EventSyncConfig | null;
}
