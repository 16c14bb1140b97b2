import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import { isPastDate } from '@core/i18n/is-past-date';
import type { AtomType } from '@core/values/atom-type';
import type { ColoredText } from '@core/values/colored-text';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { Consent } from './consent';
import { ConsentStatementState } from './consent-statement-state';
import { ConsentVersion } from './consent-version';
import { Member } from './member';

/** A state in words; the text is a translation key. */
export interface StatementData extends ColoredText {
  icon: IconName;
}

export interface StatusData {
  icon: IconName;
  color: AtomType;
}

interface StateLook {
  state: StatementData;
  status: StatusData;
  atomType: AtomType;
}

const LOOKS: Partial<Record<number, StateLook>> = {
  [ConsentStatementState.pending]: {
    state: {
      icon: 'read-email-circle-alternate',
      atomType: 'warning',
      text: 'modules.consents/consent_statements.labels.pending.val',
    },
    status: { icon: 'read-email-circle-alternate', color: 'warning' },
    atomType: 'warning',
  },
  [ConsentStatementState.granted]: {
    state: {
      icon: 'check-circle-1',
      atomType: 'success',
      text: 'modules.consents/consent_statements.labels.granted.val',
    },
    status: { icon: 'check-circle-1', color: 'success' },
    atomType: 'success',
  },
  [ConsentStatementState.declined]: {
    state: {
      icon: 'remove-circle',
      atomType: 'text',
      text: 'modules.consents/consent_statements.labels.declined.val',
    },
    status: { icon: 'remove-circle', color: 'neutral' },
    atomType: 'danger',
  },
  [ConsentStatementState.withdrawn]: {
    state: {
      icon: 'remove-circle',
      atomType: 'danger',
      text: 'modules.consents/consent_statements.labels.withdrawn.val',
    },
    status: { icon: 'remove-circle', color: 'danger' },
    atomType: 'warning',
  },
};

/** A member's answer to a consent. */
export class ConsentStatement extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.consentStatement;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @Field('Number') consent_id?: number | null;
  /** The text that was answered. */
  @Field('Number') version_id?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('Number') state?: ConsentStatementState | null;
  @Field('DateTime') confirmed_at?: Date | null;
  @Field('DateTime') withdrawn_at?: Date | null;
  /** Absent while it holds for ever. */
  @Field('DateTime') expiration_at?: Date | null;
  @Field('Number') confirmed_by_user_id?: number | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('Number') withdrawn_by_user_id?: number | null;
  @Field('String') confirmed_ip?: string | null;
  /** From the link in an e-mail; the gateway never sends it. */
  @FieldInUpdateFormat() @Field('String') token?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') granted?: boolean | null;
  @Field(() => Consent) consent?: Consent | null;
  @Field(ConsentVersion) version?: ConsentVersion | null;
  @Field(() => Member) member?: Member | null;

  get isPending(): boolean {
    return this.state === ConsentStatementState.pending;
  }

  get isGranted(): boolean {
    return this.state === ConsentStatementState.granted;
  }

  get isDeclined(): boolean {
    return this.state === ConsentStatementState.declined;
  }

  get isWithdrawn(): boolean {
    return this.state === ConsentStatementState.withdrawn;
  }

  get isExpired(): boolean {
    return isPastDate(this.expiration_at);
  }

  /** Granted or declined, and still in force: nothing is left to answer. */
  get isDecision(): boolean {
    return (this.isGranted || this.isDeclined) && !this.isExpired;
  }

  get stateData(): StatementData | undefined {
    return this.look?.state;
  }

  get statusData(): StatusData | undefined {
    return this.look?.status;
  }

  get atomType(): AtomType {
    return this.look?.atomType ?? 'warning';
  }

  private get look(): StateLook | undefined {
    return LOOKS[this.state ?? -1];
  }
}
