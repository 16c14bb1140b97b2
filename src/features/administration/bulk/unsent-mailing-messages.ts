import { inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { map } from 'rxjs';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { ManagementMailingMessagesApiService } from '@features/inbox/api/management-mailing-messages-api.service';
import type { MailingMessage } from '@features/inbox/records/mailing-message';
import { MailingMessageState } from '@features/inbox/records/mailing-message-state';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { type Loaded, keepLoaded } from '@kit/refresher/keep-loaded';

const UNSENT = createDataGridOptions(
  withFilter('state', FilterOperator.EQUAL, MailingMessageState.created),
  withoutPagination,
  sortByCreatedDesc,
);

/** The e-mails that can still get more recipients, to choose from. To be called where `inject` works. */
export function unsentMailingMessages(): Loaded<readonly SelectControlOption[]> {
  const messages = inject(ManagementMailingMessagesApiService);
  const translations = inject(TranslocoService);
  const dates = inject(FancyDateService);

  /** Drafts are often called the same. */
  const describe = ({ name, created_at }: MailingMessage): string => {
    const created = translations.translate<string>('shared/labels.created_date.abbr').toLowerCase();
    return created_at
      ? `${name} (${created} ${dates.formatDate(created_at, FancyDateFormat.systemDateTime)})`
      : (name ?? '');
  };

  return keepLoaded({
    load: (request) =>
      messages
        .getAll({ ignoreInterceptors: [SkipInterceptorHeader.loading], ...request, options: UNSENT })
        .pipe(map((unsent) => unsent.map((message) => ({ value: message.id, label: describe(message) })))),
  });
}
