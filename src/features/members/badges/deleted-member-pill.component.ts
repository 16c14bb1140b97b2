import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ContentPillComponent } from '@kit/content-pill/content-pill.component';
import type { Member } from '../records/member';

/** Stands behind the name of a member who has left. */
@Component({
  selector: 'qor-deleted-member-pill',
  imports: [ContentPillComponent, TranslocoPipe],
  template: `
    @if (member()?.isDeleted) {
      <qor-content-pill qorAtom="medium">{{
        'modules.members/labels.deactivated_member.abbr' | transloco
      }}</qor-content-pill>
    }
  `,
  styles: `
    :host {
      display: inline;
    }
  `,
})
export class DeletedMemberPillComponent {
  readonly member = input<Member | null>();
}
