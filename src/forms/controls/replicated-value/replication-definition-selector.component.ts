import { Component, computed, input, model } from '@angular/core';
import { ButtonComponent } from '@kit/button/button.component';
import { ClickDropdownDirective } from '@kit/dropdown/click-dropdown.directive';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import type { ReplicationDefinition } from './replication-definition';

/** Names the version that is shown, and leads to the others. */
@Component({
  selector: 'qor-replication-definition-selector',
  imports: [ButtonComponent, ClickDropdownDirective],
  template: `
    @if (replicationDefinitions()?.length) {
      <qor-button
        color="systemContrast"
        fill="link"
        [attr.aria-label]="selectedDefinition()?.name"
        [qorClickDropdown]="items()"
        >{{ selectedDefinition()?.shortName }}</qor-button
      >
    }
  `,
})
export class ReplicationDefinitionSelectorComponent {
  readonly replicationDefinitions = input<readonly ReplicationDefinition[] | null>();
  readonly selectedReplication = model<string>();

  protected readonly selectedDefinition = computed(() =>
    this.replicationDefinitions()?.find(({ replicationId }) => replicationId === this.selectedReplication()),
  );
  /** Not made anew with each choice: the list would open again while it closes. */
  protected readonly items = computed<readonly DropdownItem[]>(() =>
    (this.replicationDefinitions() ?? []).map(({ name, replicationId }) => this.createItem(name, replicationId)),
  );

  private createItem(title: string, id: string): DropdownItem {
    const { selectedReplication } = this;
    return {
      title,
      get isSelected() {
        return selectedReplication() === id;
      },
      action: () => selectedReplication.set(id),
    };
  }
}
