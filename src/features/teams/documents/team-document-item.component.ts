import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { fillPathParams } from '@core/lib/fill-path-params';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import type { Document } from '@features/documents/records/document';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';

/** A row that leads to one document of a team. */
@Component({
  selector: 'qor-team-document-item',
  imports: [DynamicActionListComponent],
  template: `<qor-dynamic-action-list [items]="items()" />`,
})
export class TeamDocumentItemComponent {
  readonly teamId = input.required<number>();
  readonly document = input.required<Document>();

  private readonly translations = inject(TranslocoService);
  private readonly page = toSignal(inject(PagesRegisterService).get(TEAMS_PAGES.generalTeamDocumentDetail));

  protected readonly items = computed<DynamicActionListItem[]>(() => {
    const { id, name } = this.document();
    const path = this.page()?.absolutePath;
    const link = path && fillPathParams(path, { teamId: this.teamId(), documentId: id });
    return [
      {
        type: 'pageLink',
        label$: name ? of(name) : this.translations.selectTranslate<string>(TEAMS_PAGES.generalTeamDocumentDetail),
        link,
        icon: { name: 'app-documents' },
      },
    ];
  });
}
