import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { BirthDataPipe } from '@features/members/birthdays/birth-data.pipe';
import type { Member } from '@features/members/records/member';
import { HintComponent } from '@kit/hint/hint.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { SimilarPersonComponent } from './similar-person.component';

/** Members whom a new one resembles. */
@Component({
  selector: 'qor-similar-members',
  imports: [BirthDataPipe, HintComponent, ItemListComponent, SimilarPersonComponent, TranslocoPipe],
  template: `
    <qor-hint
      [text]="
        'modules.members/labels.duplicit_members_count_variable.val' | transloco: { duplicatesCount: members().length }
      "
    />
    @if (members().length) {
      <qor-item-list [inlineLines]="true">
        @for (member of members(); track member.id) {
          <qor-similar-person [person]="member">
            <small>{{ member | birthData }}</small>
          </qor-similar-person>
        }
      </qor-item-list>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-3);
    }

    qor-hint {
      font-weight: 600;
    }
  `,
})
export class SimilarMembersComponent {
  readonly members = input<readonly Member[]>([]);
}
