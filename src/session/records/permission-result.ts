import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** A refusal, with the reason to show when the gateway gives one. */
export class PermissionResult extends BaseEntity {
  @Field('Boolean') has?: boolean | null;
  @Field('String') policy?: string | null;
  @Field('String') reason?: string | null;
}

/** The record says nothing about what was asked. */
export class MissingPermissionResult extends PermissionResult {
  readonly isMissingPermissionObject = true;

  constructor() {
    super({ has: false });
  }
}
