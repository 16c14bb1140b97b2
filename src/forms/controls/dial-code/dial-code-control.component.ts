import { AsyncPipe } from '@angular/common';
import { Component, type TemplateRef, ViewChild, inject } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import { type Observable, map } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { DialCodesApiService } from '@core/i18n/api/dial-codes-api.service';
import { FlagsApiService } from '@core/i18n/api/flags-api.service';
import { InternationalizationApiModule } from '@core/i18n/api/internationalization-api.module';
import type { DialCode } from '@core/i18n/records/dial-code';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  type DataGridModifier,
  withFilter,
  withSort,
  withSuggest,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { TextComponent } from '@kit/text/text.component';
import { StreamInput } from '@kit/versatile/stream-input';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { digitsOfDialCode } from './digits-of-dial-code';

export type DialCodeWithFlag = DialCode & { iconSrc$: Observable<SafeUrl | null> };

/** An international dial code, found by the countries that use it. */
@Component({
  selector: 'qor-dial-code-control',
  imports: [
    AsyncPipe,
    InternationalizationApiModule,
    TextComponent,
    VersatileControlValueAccessorComponentRendererDirective,
  ],
  template: `
    <ng-container
      [qorVersatileControlValueAccessorComponentRenderer]="versatileComponentLoader"
      [qorVersatileControlValueAccessorComponentRendererParentComponent]="this"
    />
    <ng-template let-option #dialCodeOption>
      @let dialCode = $any(option).value;
      <div class="option">
        @if (dialCode.iconSrc$ | async; as flag) {
          <img width="20" height="20" [alt]="dialCode.dial_code" [src]="flag" />
        }
        {{ dialCode.dial_code }}
        <qor-text qorAtom="medium">{{ option.label }}</qor-text>
      </div>
    </ng-template>
  `,
  styles: [
    CONTROL_SHELL_STYLES,
    `
      .option {
        display: flex;
        align-items: center;
        gap: var(--qor-space-2);
        font-size: var(--qor-text-l);
      }
    `,
  ],
  providers: [provideFulltextSelect(DialCodeControlComponent)],
})
export class DialCodeControlComponent extends BaseFulltextSelectControl<DialCodeWithFlag, DialCodeWithFlag> {
  private readonly dialCodes = inject(DialCodesApiService);
  private readonly flags = inject(FlagsApiService);

  @StreamInput()
  @ViewChild('dialCodeOption')
  override readonly customOptionTemplate$!: Observable<TemplateRef<unknown>>;

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<DialCodeWithFlag>> {
    return this.dialCodes.getAllWithMeta({ ...QUIET_REQUEST, options: query }).pipe(
      map(({ data, meta }) => ({
        meta,
        data: data.map((item) => Object.assign(item, { iconSrc$: this.flags.getFlag(item.flag_id ?? '') })),
      })),
    );
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(withSort('dial_code', 'ascend'));
  }

  override mapItemToOption(dialCode: DialCodeWithFlag): SelectControlOption<DialCodeWithFlag> {
    return { value: dialCode, label: dialCode.country_names?.join(', ') ?? '' };
  }

  override getValueIdentifier({ dial_code }: DialCodeWithFlag): string {
    return dial_code;
  }

  override createQueryModifiersForFulltext(text: string): DataGridModifier[] {
    return [withSuggest(text)];
  }

  override createQueryModifiersForIdentifiers(identifiers: readonly unknown[]): DataGridModifier[] {
    const numbers = identifiers.map((identifier) => digitsOfDialCode(String(identifier)));
    return [withFilter('dial_code', FilterOperator.IN, numbers), withoutPagination];
  }
}
