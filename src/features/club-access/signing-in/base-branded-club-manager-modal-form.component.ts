import { Component, effect, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { of } from 'rxjs';
import { dialogClubColors } from '@features/clubs/dialog-club-colors';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import type { UsedClub } from '@session/records/used-club';

/** Base of the forms about one club: the dialog around them wears the club's colours. */
@Component({ selector: 'qor-base-branded-club-manager-modal-form-content', template: '' })
export abstract class BaseBrandedClubManagerModalFormComponent<Value = unknown> extends BaseFormComponent<Value> {
  readonly usedClub = input.required<UsedClub>();

  protected readonly isLoading = toSignal(this.modalFormProperties?.isLoading$ ?? of(false), { initialValue: false });

  constructor() {
    super();
    const wearColorsOf = dialogClubColors();
    effect(() => wearColorsOf(this.usedClub().club));
  }
}
