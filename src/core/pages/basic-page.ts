import type { Observable } from 'rxjs';
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import type { IllustrationName } from '@core/graphics/illustration-name';
import { joinPath } from '@core/lib/join-path';
import { AppPart } from './app-part';
import type { PageDescriptor } from './page-descriptor';

export interface BasicPageData extends PageDescriptor {
  /** Where in the app the page lives; outside of all segments when absent. */
  part?: string;
  /** The page above this one, or its path. */
  parent?: string | Pick<PageDescriptor, 'relativePath'>;
  /** Absent means always. */
  isAvailable$?: Observable<boolean>;
  name$: Observable<string>;
  /** The picture of the page in menus and tabs. */
  iconName?: IconName | IllustrationName;
  leadParagraph$?: Observable<string>;
  /** Holds over part and parent. */
  absolutePath?: string | null;
}

/** A screen that links, menus, tabs and guards can name. */
export class BasicPage extends BaseEntity {
  @Field('String') id!: string;
  @Field('String') part!: string;
  @Field('String') relativePath!: string;
  @Field('Object') isAvailable$?: Observable<boolean>;
  @Field('Object') name$!: Observable<string>;
  @Field('Object') parent?: BasicPageData['parent'];
  @Field('String') iconName?: IconName | IllustrationName;
  @Field('Object') leadParagraph$?: Observable<string>;
  readonly absolutePath: string;

  constructor(data: BasicPageData) {
    super(data);
    this.part ||= AppPart.general;
    const parentPath = typeof this.parent === 'string' ? this.parent : this.parent?.relativePath;
    this.absolutePath = data.absolutePath ?? joinPath(this.part, parentPath, this.relativePath);
  }
}
