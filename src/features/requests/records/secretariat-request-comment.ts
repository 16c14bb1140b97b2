import { Field, FieldInCreateFormat } from '@core/entity/field';
import { Comment } from '@core/records/comment';
import { REFERENCE_TYPE } from '@core/values/reference-type';

export class SecretariatRequestComment extends Comment {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.requestComment;

  @FieldInCreateFormat()
  @Field('Number', { loadFrom: ['base_entity_id', 'secretariat_request_id'] })
  secretariat_request_id?: number | null;

  /** By this name all comments know what they belong to. */
  get base_entity_id(): number | null | undefined {
    return this.secretariat_request_id;
  }

  set base_entity_id(id: number | null | undefined) {
    this.secretariat_request_id = id;
  }
}
