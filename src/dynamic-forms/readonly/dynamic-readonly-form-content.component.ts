import { Component, computed, effect, inject, input } from '@angular/core';
import { InternationalizationApiModule } from '@core/i18n/api/internationalization-api.module';
import { DynamicDataSetComponent } from '@kit/dynamic-data-set/dynamic-data-set.component';
import { SelectedReplicationService } from '@kit/replicated-value/selected-replication.service';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import type { DynamicFormConfiguration } from '../records/dynamic-form-configuration';
import { toDataSet } from './to-data-set';

/** The values of a described form, for reading. Its multilingual values switch together. */
@Component({
  selector: 'qor-dynamic-readonly-form-content',
  imports: [DynamicDataSetComponent, InternationalizationApiModule, SkeletonComponent],
  template: `
    @if (dataSet(); as dataSet) {
      <qor-dynamic-data-set
        [hideDataSetTitle]="hideFormTitle()"
        [useNarrowLayout]="useNarrowLayout()"
        [value]="dataSet"
      />
    } @else {
      <qor-skeleton variant="content" />
    }
  `,
  providers: [SelectedReplicationService],
})
export class DynamicReadonlyFormContentComponent {
  readonly dynamicFormConfiguration = input<DynamicFormConfiguration | null>();
  readonly hideFormTitle = input(false);
  readonly useNarrowLayout = input(false);

  protected readonly dataSet = computed(() => {
    const form = this.dynamicFormConfiguration()?.form;
    return form && toDataSet(form);
  });

  constructor() {
    const replications = inject(SelectedReplicationService);
    effect(() => {
      const languageId = this.dynamicFormConfiguration()?.form?.default_language?.id;
      if (languageId) replications.selectReplication(languageId);
    });
  }
}
