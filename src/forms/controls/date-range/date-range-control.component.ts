/*
 * Edits a start and an end in an inner form group and reports them to the outer form as one range
 * object. Values from the form arrive in writeValue, which fills the group without events and then
 * restarts the link between the ends; changes by the user leave through the group's valueChanges
 * and handleModelChange. The rangeType input selects a rule, which sets the required validators of
 * the ends and of the outer control. A validator on the outer control checks the ends and sums up
 * their state in a single error.
 */
import { Component, Input, type SimpleChanges, signal, viewChildren } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import {
  type AbstractControl,
  FormControl,
  FormGroup,
  NG_VALUE_ACCESSOR,
  ReactiveFormsModule,
  type ValidationErrors,
  type ValidatorFn,
  Validators,
} from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { addHours } from 'date-fns/addHours';
import { startOfDay } from 'date-fns/startOfDay';
import { Subject, combineLatest, distinctUntilChanged, filter, map, startWith, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { NullableDateRange } from '@core/values/nullable-date-range';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import type { DateTest } from '@forms/controls/date/is-date-enabled.pipe';
import { DateTimeControlShellComponent } from '@forms/controls/date-time/date-time-control-shell.component';
import { addOwnValidator } from '@forms/controls/own-validator/add-own-validator';
import { setEnabledQuietly } from '@forms/form-base/set-enabled';
import { FormValidators } from '@forms/validation/form-validators';
import { linkDateRangeControls } from '@forms/validation/link-date-range-controls';
import { DateRangeControlCompositeLabelPipe } from './composite-label.pipe';
import { type RangeEnd, type RangeRule, ruleOf } from './range-rules';

type Range = NullableDateRange | NullableDateTimeRange;
type Ends = Record<RangeEnd, Date | null>;

const DEFAULT_DIFFERENCE = 60;
const ENDS: readonly RangeEnd[] = ['from', 'to'];

/** A start and an end in two fields, as one value. Which of them a form needs is its `rangeType`. */
@Component({
  selector: 'qor-date-range-control',
  imports: [
    DateControlShellComponent,
    DateRangeControlCompositeLabelPipe,
    DateTimeControlShellComponent,
    ReactiveFormsModule,
    TranslocoPipe,
  ],
  template: `
    @if (rule(); as rule) {
      <div class="ends" [formGroup]="internalForm">
        @for (end of ends; track end) {
          @let ownLabel = end === 'from' ? fromControlLabel : toControlLabel;
          @let endLabel = ownLabel || (endLabels[end] | transloco);
          @if (hasTime) {
            <qor-date-time-control
              [disabledDate]="disabledDate"
              [formControlName]="end"
              [label]="endLabel | dateRangeControlCompositeLabel: label"
              [labelOnTop]="labelOnTop"
              [ngControlForValidationStatus]="rule.speaker === end ? ngControl : null"
              #field
            />
          } @else {
            <qor-date-control
              [disabledDate]="disabledDate"
              [formControlName]="end"
              [label]="endLabel | dateRangeControlCompositeLabel: label"
              [labelOnTop]="labelOnTop"
              [ngControlForValidationStatus]="rule.speaker === end ? ngControl : null"
              #field
            />
          }
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .ends {
      display: grid;
      gap: var(--qor-space-2);
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: DateRangeControlComponent, multi: true }],
})
export class DateRangeControlComponent extends BaseVersatileFormControl<Range> {
  private readonly written$ = new Subject<void>();
  /**
   * Both kinds of field carry the same template name, so this finds whichever kind is rendered,
   * the start first.
   */
  private readonly fields = viewChildren<BaseVersatileFormControl>('field');

  @Input() hasTime = false;
  @Input() fromControlLabel?: string | null;
  @Input() toControlLabel?: string | null;
  /** True for dates that may not be chosen. */
  @Input() disabledDate?: DateTest | null;
  /** Minutes between a new start and the end that it brings along. */
  @Input() defaultDifferenceInRange?: number | null = DEFAULT_DIFFERENCE;
  /** A `RangeType`. The fields wait for it. */
  @Input() rangeType?: number | null;

  protected override readonly isChosen = true;
  protected readonly ends = ENDS;
  protected readonly endLabels = { from: 'shared/labels.from.val', to: 'shared/labels.to.val' };
  /**
   * Null until rangeType is bound, and the template renders no field before that.
   */
  protected readonly rule = signal<RangeRule | null>(null);
  /** A range of days may be a single one; a range of times can't be a single moment. */
  protected readonly internalForm = new FormGroup({
    from: new FormControl<Date | null>(
      null,
      this.compare(FormValidators.lowerThan('to'), FormValidators.lowerThanEqual('to')),
    ),
    to: new FormControl<Date | null>(
      null,
      this.compare(FormValidators.greaterThan('from'), FormValidators.greaterThanEqual('from')),
    ),
  });

  /**
   * toObservable needs an injection context, which the constructor has and ngOnInit doesn't.
   */
  constructor() {
    super();
    // After the directives of the form have found their controls.
    toObservable(this.rule)
      .pipe(
        filter((rule) => !!rule),
        takeUntilDestroyed(),
      )
      .subscribe((rule) => this.applyRule(rule));
  }

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    // Once bound, even an undefined type gives a rule: ruleOf falls back to the one that asks for
    // at least one end.
    if ('rangeType' in changes) this.rule.set(ruleOf(this.rangeType));
  }

  override ngOnInit(): void {
    super.ngOnInit();
    addOwnValidator(
      () => this.ngControl,
      (control) => this.validate(control),
      this.destroyRef,
    );
    this.observeDisabledState();
    this.keepDays();
    this.linkEnds();
    this.observeValue();
  }

  override writeValue(value: Range | null | undefined): void {
    // A cleared control still gets a range object, with two empty ends, so the code below has no
    // null range to deal with.
    const range = value ?? this.createRange({ from: null, to: null });
    super.writeValue(range);
    // Without emitEvent: false the form's own value would come back to it as a change by the user.
    // The group's setValue needs both keys, and a missing end becomes null.
    this.internalForm.setValue({ from: range.from ?? null, to: range.to ?? null }, { emitEvent: false });
    // Must follow setValue, because the new link has to start from controls that already hold the
    // written range.
    this.written$.next();
  }

  /** Also makes the fields show what is wrong with them, but not before the user has changed one. */
  validate(control: AbstractControl): ValidationErrors | null {
    // A range that breaks its rule, such as one from the 4th to the 3rd, therefore stays valid
    // until the control is dirty.
    if (!control.dirty) return null;
    const { from, to } = this.internalForm.controls;
    // Each end is compared with the other, but Angular revalidates only the control that changed
    // and its parents. Without this loop the other end would keep an outdated error.
    for (const end of [from, to]) end.updateValueAndValidity({ emitEvent: false });
    for (const end of [from, to]) showValidity(end);
    // An empty range is still an object, not null, so Validators.required on the outer control
    // doesn't notice that both ends are missing. With FromOrToRequired the ends aren't required
    // themselves, and this check alone finds it.
    const isMissing = control.hasValidator(Validators.required) && !from.value && !to.value;
    return isMissing || this.internalForm.invalid ? { 'date-range-control': true } : null;
  }

  protected override focusHandler(): void {
    // There is no field to focus while the rule is still null.
    this.fields()[0]?.focus();
  }

  /**
   * Reads the raw value because a group's value leaves out disabled controls. Ends equal to the
   * current value are dropped, so an event without a real change doesn't reach the form.
   */
  private observeValue(): void {
    this.internalForm.valueChanges
      .pipe(
        map(() => this.internalForm.getRawValue()),
        filter((ends) => !hasEnds(this.value$.value, ends)),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe((ends) => this.handleModelChange(this.createRange(ends)));
  }

  /**
   * Done quietly, since a change of the disabled state is no new value for the form.
   */
  private observeDisabledState(): void {
    this.isDisabled$
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe((isDisabled) => setEnabledQuietly(!isDisabled, this.internalForm));
  }

  /** An end that follows its start by the minute misses its day by an hour where the clocks change in between. */
  private keepDays(): void {
    const { to } = this.internalForm.controls;
    to.valueChanges.pipe(takeUntilDestroyed({ destroyRef: this.destroyRef })).subscribe((date) => {
      // An end at 23:00 on the 6th becomes the 7th at 00:00, and one at 01:00 on the 7th does too.
      // The silent set is needed: an event would call this handler again without end. The group
      // emits after its child, so it already reads the corrected day.
      if (date && !this.hasTime) to.setValue(startOfDay(addHours(date, 1)), { emitEvent: false });
    });
  }

  /** Anew with each range that the form writes: its length is what the ends keep. */
  private linkEnds(): void {
    const { from, to } = this.internalForm.controls;
    // A null difference falls back to 60 minutes, while 0 is kept. distinctUntilChanged keeps
    // changes of other inputs from restarting the link.
    const difference$ = this.changes$.pipe(
      startWith(null),
      map(() => this.defaultDifferenceInRange ?? DEFAULT_DIFFERENCE),
      distinctUntilChanged(),
    );
    // The startWith lets the link begin without waiting for a write; a range written before this
    // subscription is already in the controls. switchMap ends the old link before the new one
    // starts, so two never work on the ends at once.
    combineLatest([difference$, this.written$.pipe(startWith(null))])
      .pipe(
        switchMap(([difference]) => linkDateRangeControls(from, to, difference)),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe();
  }

  /**
   * With FromAndToOption this also takes Validators.required off the outer control, even if the
   * form had put it there. With FromOrToRequired both ends are undefined in the rule and keep
   * their validators.
   */
  private applyRule({ requires, isRequired }: RangeRule): void {
    for (const end of ENDS) setRequired(this.internalForm.controls[end], requires[end]);
    const control = this.ngControl?.control;
    if (control) setRequired(control, isRequired);
  }

  private createRange(ends: Ends): Range {
    return this.hasTime ? new NullableDateTimeRange(ends) : new NullableDateRange(ends);
  }

  private compare(moments: ValidatorFn, days: ValidatorFn): ValidatorFn {
    // The choice is made at each validation, because the validators are built before hasTime is
    // bound. From the 3rd to the 3rd passes by days, and from 10:00 to 10:00 fails with times.
    return (control) => (this.hasTime ? moments : days)(control);
  }
}

function setRequired(control: AbstractControl, isRequired: boolean | undefined): void {
  // Undefined means that the rule says nothing about this end, which differs from false.
  if (isRequired === undefined) return;
  if (isRequired) control.addValidators(Validators.required);
  else control.removeValidators(Validators.required);
  // Changed validators take effect only with the next validation. onlySelf keeps it from the
  // parent, so the inner group emits no value from here.
  control.updateValueAndValidity({ onlySelf: true });
}

/** Without the event of a new value, which the link between the ends would take for one. */
function showValidity(control: AbstractControl): void {
  control.markAsTouched();
  control.markAsDirty();
  // Setting the same errors again emits a status change, which tells listeners to look at the
  // control anew.
  control.setErrors(control.errors);
}

function hasEnds(range: Range | null | undefined, { from, to }: Ends): boolean {
  // Compares moments, since equal dates may be different objects. A missing range equals two empty
  // ends, as both sides give undefined; an invalid date equals nothing, not even itself, because
  // its time is NaN.
  return range?.from?.getTime() === from?.getTime() && range?.to?.getTime() === to?.getTime();
}
