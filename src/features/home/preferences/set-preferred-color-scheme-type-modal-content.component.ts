import { Component, DestroyRef, inject } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { COLOR_SCHEME_PREFERENCE_LABELS, ColorSchemePreferenceType } from '@kit/color-scheme/color-scheme-preference';
import { IonColorSchemeDataAccessService } from '@kit/color-scheme/ion-color-scheme-data-access.service';
import { IonColorSchemeService } from '@kit/color-scheme/ion-color-scheme.service';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { SelectableListItemComponent } from '@kit/selectable-list-item/selectable-list-item.component';
import { preferredColorSchemeType } from './preferred-color-scheme-type';

/** Light, dark, or as the phone has it. A choice shows at once, so the dialog stays for another one. */
@Component({
  selector: 'qor-set-preferred-color-scheme-type-modal-content',
  imports: [ItemListComponent, SelectableListItemComponent, TranslocoPipe],
  template: `
    <qor-item-list>
      @for (type of types; track type) {
        <qor-selectable-list-item
          [isSelected]="type === current()"
          [title]="labels[type] | transloco"
          (selected)="handleSelectedPreferredColorSchemeTypeChange(type)"
        />
      }
    </qor-item-list>
  `,
  styleUrl: './choices.scss',
})
export class SetPreferredColorSchemeTypeModalContentComponent {
  private readonly preferences = inject(IonColorSchemeDataAccessService);
  private readonly colorScheme = inject(IonColorSchemeService);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly types = Object.values(ColorSchemePreferenceType);
  protected readonly labels = COLOR_SCHEME_PREFERENCE_LABELS;
  protected readonly current = preferredColorSchemeType();

  protected handleSelectedPreferredColorSchemeTypeChange(type: ColorSchemePreferenceType): void {
    this.preferences
      .storeUserPreferredColorSchemeType(type)
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe((stored) => this.colorScheme.setColorSchemeTypePreferenceCssClass(stored));
  }
}
