import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import type { EntityClass } from '@core/lib/nested-factory';

/** The gateway lets the user see, but not change, the field. */
export class DynamicFormAuthIssue extends BaseEntity {
  @Field('String') type!: string;
  @Field('String') id?: string | null;
  @Field('String') text?: string | null;
}

/** The stored value isn't right. */
export class DynamicFormValueIssue extends BaseEntity {
  @Field('String') type!: string;
  @Field('Array') issues?: string[];

  get text(): string | undefined {
    return this.issues?.join(', ');
  }
}

export class DynamicFormUnknownIssue extends BaseEntity {
  readonly type = UNKNOWN;
  readonly text = undefined;
  originalErrorData?: unknown;

  override fillWithData(data: unknown): void {
    this.originalErrorData = data instanceof DynamicFormUnknownIssue ? data.originalErrorData : data;
  }
}

type DynamicFormIssueItem = DynamicFormAuthIssue | DynamicFormUnknownIssue | DynamicFormValueIssue;

const UNKNOWN = '__unknown__';
const ISSUE_CLASSES = new Map<string, EntityClass<DynamicFormIssueItem>>([
  ['auth', DynamicFormAuthIssue],
  ['value', DynamicFormValueIssue],
]);

/** What the gateway has to say about a field before anybody has changed it. */
export class DynamicFormIssue extends BaseEntity {
  @Field('String') type!: string;
  item!: DynamicFormIssueItem;

  override fillWithData(data: unknown): void {
    super.fillWithData(data);
    const issueClass = ISSUE_CLASSES.get(this.type);
    this.item = new (issueClass ?? DynamicFormUnknownIssue)(data instanceof DynamicFormIssue ? data.item : data);
    if (!issueClass) this.type = UNKNOWN;
  }

  get text(): string | null | undefined {
    return this.item.text;
  }
}
