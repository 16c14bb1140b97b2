import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import { isPlainRecord } from '@core/lib/is-plain-record';
import type { AtomType } from '@core/values/atom-type';
import { BoardAuthor } from '@core/values/board-author';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { StatusColor } from '@core/values/status-color';
import { UserMemberReference } from '@core/values/user-member-reference';
import { Member } from '@features/members/records/member';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { SecretariatRequestAttachment } from './secretariat-request-attachment';
import { SECRETARIAT_REQUEST_PAYLOADS, type SecretariatRequestPayload } from './secretariat-request-payloads';
import { SecretariatRequestState } from './secretariat-request-state';
import { SecretariatRequestStatus } from './secretariat-request-status';
import { SecretariatRequestType } from './secretariat-request-type';

interface StatusLook {
  iconName: IconName;
  color: AtomType;
  background: string;
}

const OPEN_LOOK: StatusLook = { iconName: 'alert-circle', color: 'warning', background: StatusColor.default };

const STATUS_LOOKS: Readonly<Partial<Record<string, StatusLook>>> = {
  [SecretariatRequestStatus.rejected]: {
    iconName: 'remove-circle',
    color: 'danger',
    background: StatusColor.error,
  },
  [SecretariatRequestStatus.confirmed]: {
    iconName: 'check-circle-1',
    color: 'success',
    background: StatusColor.success,
  },
};

/** What a member asks of the club's office. */
export class SecretariatRequest extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.secretariatRequest;

  @Field('Number') id!: number;
  @Field('String') type?: SecretariatRequestType | null;
  @FieldInCreateFormat(SecretariatRequestStatus.open) @Field('String') status?: SecretariatRequestStatus | null;
  @FieldInCreateFormat() @Field('Number') member_id?: number | null;
  @Field('DateTime') handled_at?: Date | null;
  @Field('Number') handled_by_user_id?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') last_activity_at?: Date | null;
  @FieldInCreateFormat(null) @Field('String') note?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') category_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') state?: SecretariatRequestState | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') comments_enabled?: boolean | null;
  /** Sent with a new request. */
  @FieldInCreateFormat() @Field([SecretariatRequestAttachment]) attachments?: SecretariatRequestAttachment[] | null;
  @Field('Boolean') created_by_management?: boolean | null;
  @Field('String') form_id?: string | null;
  @Field(UserMemberReference) handled_by_user?: UserMemberReference | null;
  @Field(BoardAuthor) author?: BoardAuthor | null;
  @Field([SecretariatRequestAttachment]) secretariat_request_attachments?: SecretariatRequestAttachment[] | null;
  /** Whether one may comment here, all things considered. */
  @Field('Boolean') comments_enabled_effective?: boolean | null;
  @Field('Number') comments_count?: number | null;
  @Field('String') subject?: string | null;
  @Field(() => Member) member?: Member | null;

  /** A record of the request's own kind. */
  payload?: SecretariatRequestPayload;

  constructor(data?: unknown) {
    super(data);
    const payload = isPlainRecord(data) ? data['payload'] : undefined;
    if (isPlainRecord(payload) && Object.keys(payload).length) {
      this.payload = SecretariatRequest.getPayload(this.type, payload);
    }
  }

  /** Of an unknown kind it stays as it is. */
  static getPayload(type: string | null | undefined, payload: object): SecretariatRequestPayload {
    const record = isKnownType(type) ? SECRETARIAT_REQUEST_PAYLOADS[type] : undefined;
    return record ? new record(payload) : payload;
  }

  get isOpen(): boolean {
    return this.status === SecretariatRequestStatus.open;
  }

  get isCustomType(): boolean {
    return this.type === SecretariatRequestType.custom;
  }

  /** A closed request keeps its state, but waits for nobody. */
  get isWaitingForMember(): boolean {
    return this.state === SecretariatRequestState.waitingForMember;
  }

  get statusColor(): AtomType {
    return this.look === OPEN_LOOK ? 'medium' : this.look.color;
  }

  get statusIconData(): Pick<StatusLook, 'iconName' | 'color'> {
    const { iconName, color } = this.look;
    return { iconName, color };
  }

  get statusBackgroundColor(): string {
    return this.look.background;
  }

  get fullSubject(): string {
    const subject = `#${this.id} – ${this.subject ?? ''}`;
    return this.member ? `${subject} (${this.member.full_name})` : subject;
  }

  private get look(): StatusLook {
    return STATUS_LOOKS[this.status ?? ''] ?? OPEN_LOOK;
  }
}

const isKnownType = (type: string | null | undefined): type is SecretariatRequestType =>
  Object.hasOwn(SECRETARIAT_REQUEST_PAYLOADS, type ?? '');
