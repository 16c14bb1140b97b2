import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule, NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import type { PlaceChoice } from './place-choice';
import { PlaceIdControlComponent } from './place-id-control.component';

/** Where an event takes place: chosen from the club's places, or typed by whoever doesn't find it there. */
@Component({
  selector: 'qor-place-control',
  imports: [
    CheckboxControlShellComponent,
    FormsModule,
    PlaceIdControlComponent,
    TextControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    @if (isTyped()) {
      <qor-text-control
        [helpText]="helpText"
        [label]="label"
        [labelOnTop]="labelOnTop"
        [ngControlForValidationStatus]="ngControlForValidationStatus ?? ngControl"
        [ngModel]="choice()?.place"
        [ngModelOptions]="{ standalone: true }"
        [placeholder]="placeholder"
        (ngModelChange)="handlePlaceChange($event)"
      />
    } @else {
      <qor-place-id-control
        [helpText]="helpText"
        [label]="label"
        [labelOnTop]="labelOnTop"
        [ngControlForValidationStatus]="ngControlForValidationStatus ?? ngControl"
        [ngModel]="choice()?.placeId"
        [ngModelOptions]="{ standalone: true }"
        (ngModelChange)="handlePlaceIdChange($event)"
      />
    }
    @if (canIndirectPlaces()) {
      <qor-checkbox-control
        [label]="'modules.events/labels.set_custom_place.val' | transloco"
        [labelOnTop]="labelOnTop"
        [ngModel]="useCustomPlaceSignal()"
        [ngModelOptions]="{ standalone: true }"
        (ngModelChange)="handleCustomPlaceChange($event)"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: PlaceControlComponent, multi: true }],
})
export class PlaceControlComponent extends BaseVersatileFormControl<PlaceChoice> {
  private readonly textField = viewChild(TextControlShellComponent);
  private readonly placeField = viewChild(PlaceIdControlComponent);

  protected override readonly isChosen = true;
  protected readonly useCustomPlaceSignal = signal(false);
  protected readonly choice = toSignal(this.value$);
  readonly canIndirectPlaces$ = inject(GlobalPermissionsService).canActiveMember$({
    objectReferenceType: REFERENCE_TYPE.place,
    permissionType: 'indirect',
  });
  protected readonly canIndirectPlaces = toSignal(this.canIndirectPlaces$, { initialValue: false });
  protected readonly isTyped = computed(() => this.useCustomPlaceSignal() || !this.canIndirectPlaces());

  override writeValue(value: PlaceChoice | null | undefined): void {
    super.writeValue(value);
    if (value?.place) this.useCustomPlaceSignal.set(true);
  }

  protected handlePlaceIdChange(placeId: number | null): void {
    if (placeId !== (this.value$.value?.placeId ?? null)) this.handleModelChange({ placeId, place: null });
  }

  protected handlePlaceChange(place: string | null): void {
    this.handleModelChange({ placeId: null, place });
  }

  protected handleCustomPlaceChange(isCustom: boolean | null): void {
    this.useCustomPlaceSignal.set(!!isCustom);
    this.handleModelChange({ placeId: null, place: null });
  }

  protected override focusHandler(): void {
    (this.textField() ?? this.placeField())?.focus();
  }
}
