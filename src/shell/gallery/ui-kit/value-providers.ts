import type { Provider } from '@angular/core';
import { NEVER, of } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { LanguagesApiService } from '@core/i18n/api/languages-api.service';
import { FileDownloadService } from '@core/platform/file-download.service';
import { DYNAMIC_CONTENT_VALUE_COMPONENTS } from '@kit/dynamic-content/dynamic-content-value-components.token';
import { DYNAMIC_VALUE_LIST_COMPONENTS } from '@kit/tarnfold-dynamic-value-list/dynamic-value-list-components.token';
import { dynamicValueListComponents } from '../../loaders/dynamic-value-list-components';
import { dynamicValueRenderers } from '../../loaders/dynamic-value-renderers';

const LANGUAGES = ['en', 'cs', 'de'].map((id) => ({ replicationId: id, name: id, shortName: id }));

/** The app's own tables, and answers in the place of the gateway's. */
export const VALUE_PROVIDERS: Provider[] = [
  { provide: DYNAMIC_CONTENT_VALUE_COMPONENTS, useValue: dynamicValueRenderers },
  { provide: DYNAMIC_VALUE_LIST_COMPONENTS, useValue: dynamicValueListComponents },
  { provide: API_ENVIRONMENT, useValue: NEVER },
  { provide: FileDownloadService, useValue: { downloadFromLink: () => of(undefined) } },
  { provide: LanguagesApiService, useValue: { getMultilingualReplicationDefinitions: () => of(LANGUAGES) } },
];
