import { Component, Input, type TemplateRef } from '@angular/core';
import type { Observable } from 'rxjs';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { Member } from '../records/member';

/** What every look of the list has in common. A model is a member, or anything that belongs to one. */
@Component({ selector: 'qor-versatile-members-list', template: '' })
export abstract class VersatileMembersListComponent<Model = unknown> extends BaseVersatileComponent {
  @Input() header?: string | null;
  /** Below a name; its context is the model. */
  @Input() descriptionTpl?: TemplateRef<unknown> | null;
  /** At the end of a row; its context is the model. */
  @Input() slotEndTpl?: TemplateRef<unknown> | null;
  /** Models without a member aren't shown. */
  @Input() memberExtractorFn?: ((model: Model) => Member | null | undefined) | null;
  /** Rows that the short list shows, however long it is. */
  @Input() isInitiallyVisibleFn?: ((model: Model) => boolean) | null;
  /** Another function loads anew. */
  @Input() dataLoader?: (() => Observable<readonly Model[]>) | null;
}
