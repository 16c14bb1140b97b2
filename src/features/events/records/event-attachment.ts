import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { FileRecord } from '@core/files/records/file-record';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ObjectPermissions } from '@session/records/object-permissions';
import type { EventAttachmentType } from './event-attachment-type';

/** A file or document of an event; `relation_id` is the file's or the document's. A document brings no names. */
export class EventAttachment extends FileRecord {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.eventAttachment;

  @Field('Number') event_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') type?: EventAttachmentType | null;
  @Field(ObjectPermissions) _permissions?: ObjectPermissions | null;

  setFileType(type: EventAttachmentType): void {
    this.type = type;
  }

  getFileType(): EventAttachmentType | null | undefined {
    return this.type;
  }
}
