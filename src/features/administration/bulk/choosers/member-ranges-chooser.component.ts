import { Component, type OnInit, input } from '@angular/core';
import type { FormControl, FormGroup } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { startWith, takeUntil } from 'rxjs';
import { validateTogether } from '@forms/validation/validate-together';
import { Member } from '@features/members/records/member';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormValidators } from '@forms/validation/form-validators';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';

type RangeGroup = FormGroup<{ from: FormControl<Date | null>; to: FormControl<Date | null> }>;
type Range = Partial<Record<'from' | 'to', Date | null>>;

/** From when and until when people belong to the club, as regular members and as staff of its teams. */
@Component({
  selector: 'qor-member-ranges-chooser',
  imports: [CheckboxControlShellComponent, DateControlShellComponent, FormsUiModule, HintComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="description()" />
      <qor-checkbox-control
        formControlName="_set_member_range"
        [label]="'modules.members.bulk/membership_date_ranges.labels.regular_member.val' | transloco"
      />
      @if (form.controls.member_range.enabled) {
        <fieldset formGroupName="member_range">
          <qor-date-control
            formControlName="from"
            [label]="'modules.members/labels.member_range_from.val' | transloco"
          />
          <qor-date-control formControlName="to" [label]="'modules.members/labels.member_range_to.val' | transloco" />
        </fieldset>
      }
      <qor-checkbox-control
        formControlName="_set_organizer_range"
        [label]="'modules.members.bulk/membership_date_ranges.labels.organizer.val' | transloco"
      />
      @if (form.controls.organizer_range.enabled) {
        <fieldset formGroupName="organizer_range">
          <qor-date-control
            formControlName="from"
            [label]="'modules.members/labels.organizer_range_from.val' | transloco"
          />
          <qor-date-control
            formControlName="to"
            [label]="'modules.members/labels.organizer_range_to.val' | transloco"
          />
        </fieldset>
      }
      <qor-form-errors />
    </form>
  `,
  styles: `
    fieldset {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
      margin: 0;
      padding: 0;
      border: 0;
    }
  `,
})
export class MemberRangesChooserComponent extends BaseFormComponent<Member> implements OnInit {
  readonly description = input<string>();

  readonly form = this.formBuilder.group({
    _set_member_range: this.formBuilder.nonNullable.control(false),
    member_range: this.createRange(),
    _set_organizer_range: this.formBuilder.nonNullable.control(false),
    organizer_range: this.createRange(),
  });
  override readonly validatorFieldsMap = {
    'data.member_range': 'member_range',
    'data.organizer_range': 'organizer_range',
  };

  ngOnInit(): void {
    const { _set_member_range, member_range, _set_organizer_range, organizer_range } = this.form.controls;
    this.enableWhile(_set_member_range, member_range);
    this.enableWhile(_set_organizer_range, organizer_range);
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { member_range, organizer_range } = this.form.value;
    this.emitValue(
      new Member({ member_range: withoutOpenEnd(member_range), organizer_range: withoutOpenEnd(organizer_range) }),
    );
  }

  private createRange(): RangeGroup {
    return this.formBuilder.group({
      from: [null as Date | null, FormValidators.lowerThan('to')],
      to: [null as Date | null, FormValidators.greaterThan('from')],
    });
  }

  private enableWhile(choice: FormControl<boolean>, range: RangeGroup): void {
    choice.valueChanges.pipe(startWith(choice.value), takeUntil(this.destroy$)).subscribe((isWanted) => {
      if (isWanted) return range.enable();
      range.reset();
      range.disable();
    });
    const { from, to } = range.controls;
    validateTogether(from, to).pipe(takeUntil(this.destroy$)).subscribe();
  }
}

/** An end that nobody has set stays with each member as it is. Only two empty ends mean that both are to be cleared. */
function withoutOpenEnd(range: Range | undefined): Range | undefined {
  if (!range || (!range.from && !range.to)) return range;
  return { ...(range.from && { from: range.from }), ...(range.to && { to: range.to }) };
}
