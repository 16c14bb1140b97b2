import { Component, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { type DataGridModifier, withSuggest } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { GeneralMembersApiService } from '../api/general-members-api.service';
import { MembersApiModule } from '../api/members-api.module';
import { BirthDataPipe } from '../birthdays/birth-data.pipe';
import type { Member } from '../records/member';
import { createMemberSelectOptions } from './create-member-select-options';

/** Finds a member by a part of the name; the value is the id, or a list of them. */
@Component({
  selector: 'qor-member-id-control',
  imports: [MembersApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(MemberIdControlComponent)],
})
export class MemberIdControlComponent extends BaseFulltextSelectControl<Member, number> {
  private readonly members = inject(GeneralMembersApiService);
  private readonly birthData = inject(BirthDataPipe);

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<Member>> {
    return this.members.dangerouslyGetAllWithMeta(query);
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createMemberSelectOptions();
  }

  override createQueryModifiersForFulltext(text: string): DataGridModifier[] {
    return [withSuggest(text)];
  }

  override mapItemToOption(member: Member): SelectControlOption<number> {
    return {
      value: member.id,
      label: `${member.full_name} ${this.birthData.transform(member)}`,
      originalValue: member,
    };
  }
}
