import { Component, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { MemberRepresentative } from '@features/members/records/member-representative';
import { HintComponent } from '@kit/hint/hint.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { LinkComponent } from '@kit/link/link.component';
import { SimilarPersonComponent } from './similar-person.component';

/** Representatives whom a new one resembles; one of them may be meant. */
@Component({
  selector: 'qor-similar-representatives',
  imports: [HintComponent, ItemListComponent, LinkComponent, SimilarPersonComponent, TranslocoPipe],
  template: `
    @if (representatives().length) {
      <qor-hint
        [text]="
          'modules.members/representatives.actions.similar_representatives_create.desc'
            | transloco: { duplicatesCount: representatives().length }
        "
      />
      <qor-item-list [inlineLines]="true">
        @for (representative of representatives(); track representative.id) {
          <qor-similar-person [person]="representative">
            @if (representative.contact_email) {
              <small>({{ representative.contact_email }})</small>
            }
            <qor-link [useClubColors]="true" (click)="representativeIdSelected.emit(representative.id)">{{
              'modules.members/representatives.actions.assign_this_representative.val' | transloco
            }}</qor-link>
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

    qor-link {
      display: flex;
      min-height: var(--qor-touch-target);
    }
  `,
})
export class SimilarRepresentativesComponent {
  readonly representatives = input<readonly MemberRepresentative[]>([]);
  readonly representativeIdSelected = output<number>();
}
