import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import type { AtomType } from '@core/values/atom-type';
import type { Member } from '@features/members/records/member';
import { SummaryTileComponent, type TileFace } from './summary-tile.component';

/** Until when the member's medical check-up holds. One that was sent in goes before anything that is missing. */
@Component({
  selector: 'qor-checkup-tile',
  imports: [SummaryTileComponent, TranslocoPipe],
  template: `
    @if (page(); as page) {
      @if (!member() || member()?.watch_health_checkup) {
        <qor-summary-tile icon="app-health" [face]="face()" [link]="page.absolutePath" [name]="page.id | transloco" />
      }
    }
  `,
})
export class CheckupTileComponent {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  readonly member = input<Member>();

  protected readonly page = toSignal(inject(PagesRegisterService).get(MEMBERS_PAGE_IDS.generalMemberHealthCheckups));

  protected readonly face = computed((): TileFace | null => {
    const member = this.member();
    if (!member) return null;
    if (member.has_health_checkup_pending)
      return this.write('modules.members/medical_checkups.labels.pending.abbr', 'medium');
    if (!member.health_checkup_to)
      return this.write('modules.members/medical_checkups.labels.not_submitted.val', 'danger');
    if ((member.healthCheckupExpiringInDaysCount ?? 0) < 0)
      return this.write('modules.members/medical_checkups.labels.invalid.val', 'danger');
    return {
      text: this.dates.formatDate(member.health_checkup_to, FancyDateFormat.relativeTodayOffsetShort),
      atomType: member.healthCheckupExpiringSoon ? 'warning' : 'medium',
    };
  });

  private write(key: string, atomType: AtomType): TileFace {
    return { text: this.translations.translate(key), atomType };
  }
}
