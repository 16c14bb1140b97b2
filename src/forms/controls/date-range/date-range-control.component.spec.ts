/*
 * Tests the range control inside a small host page, through a real form control. The helper opens
 * the page with a range type and hands back the outer control with the two inner ends, so that a
 * test can write on one side and read the other. The cases cover which ends are needed, the order
 * of the ends, the end that follows its start, and silence towards the form when the form itself
 * writes.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { NullableDateRange } from '@core/values/nullable-date-range';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { markFormAsValidated } from '@forms/validation/mark-form-as-validated';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { DateRangeControlComponent } from './date-range-control.component';
import { RangeType } from './range-type';

/**
 * Stands in for definitions 10 and 11; whatever waits for these promises goes on waiting, and the
 * tests work on the form controls instead.
 */
const never = () => new Promise<never>(() => undefined);
/**
 * The month counts from 0, so these are days in May 2027.
 */
const day = (date: number, hour = 0): Date => new Date(2027, 4, date, hour);

@Component({
  imports: [DateRangeControlComponent, ReactiveFormsModule],
  template: `<qor-date-range-control [formControl]="control" [hasTime]="hasTime()" [rangeType]="rangeType()" />`,
})
class PageComponent {
  readonly control = new FormControl<NullableDateRange | null>(null);
  readonly hasTime = signal(false);
  readonly rangeType = signal(RangeType.FromAndToOption);
}

describe('DateRangeControlComponent', () => {
  async function open(rangeType: RangeType, hasTime = false) {
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
      providers: [
        provideI18nTesting({ 'shared/labels.from.val': 'From', 'shared/labels.to.val': 'To' }),
        { provide: VERSATILE_FORM_CONTROL_DEFINITIONS, useValue: { 10: never, 11: never } },
      ],
    });
    const fixture = TestBed.createComponent(PageComponent);
    // The rest object is a copy, but it holds the same signals that the template reads.
    const { control, ...page } = fixture.componentInstance;
    // Both inputs are set before the first change detection, so the control starts with them and
    // never sees the defaults of the page.
    page.rangeType.set(rangeType);
    page.hasTime.set(hasTime);
    fixture.detectChanges();
    // Leaves time for pending asynchronous work before the second change detection.
    await new Promise((resolve) => setTimeout(resolve, 5));
    fixture.detectChanges();
    const range = fixture.debugElement.children[0].componentInstance as DateRangeControlComponent;
    // Brackets reach the protected form, which TypeScript refuses with a dot.
    const { from, to } = range['internalForm'].controls;
    return { control, from, to };
  }

  // Each row gives the type, the two days and the expected validity. From 4 to 3 has both ends and
  // fails by their order alone.
  it.each([
    [RangeType.FromAndToOption, null, null, true],
    [RangeType.FromOrToRequired, null, null, false],
    [RangeType.FromOrToRequired, null, 3, true],
    [RangeType.FromOptionToRequired, 3, null, false],
    [RangeType.FromRequiredToOption, 3, null, true],
    [RangeType.FromRequiredToOption, null, 3, false],
    [RangeType.FromAndToRequired, 3, 4, true],
    [RangeType.FromAndToRequired, 4, 3, false],
  ])('with range type %i, from day %s to day %s', async (rangeType, from, to, isValid) => {
    const { control } = await open(rangeType);
    // A null day stays null through the && and becomes an empty end.
    control.setValue(new NullableDateRange({ from: from && day(from), to: to && day(to) }));
    // The range's validator answers null for a pristine control, so validity means something only
    // after this call.
    markFormAsValidated(control);
    expect(control.valid).toBe(isValid);
  });

  it('may be a single day, but not a single moment', async () => {
    const days = await open(RangeType.FromAndToRequired);
    days.control.setValue(new NullableDateRange({ from: day(3), to: day(3) }));
    markFormAsValidated(days.control);
    expect(days.control.valid).toBe(true);

    // TestBed can't be configured again once it has created a component, and open() configures it
    // each time.
    TestBed.resetTestingModule();
    const moments = await open(RangeType.FromAndToRequired, true);
    moments.control.setValue(new NullableDateTimeRange({ from: day(3, 10), to: day(3, 10) }));
    markFormAsValidated(moments.control);
    expect(moments.control.valid).toBe(false);
    moments.to.setValue(day(3, 11));
    // The start is checked as well: its error came from the comparison with the end, so it must go
    // when only the end changes.
    expect([moments.control.valid, moments.from.valid]).toEqual([true, true]);
  });

  it('takes the end along with its start, by whole days', async () => {
    const { control, from, to } = await open(RangeType.FromAndToOption);
    from.setValue(day(3));
    expect(control.value).toBeInstanceOf(NullableDateRange);
    // An hour after the start would be 01:00 on the 3rd; by whole days that is the 3rd at
    // midnight.
    expect(to.value).toEqual(day(3));

    control.setValue(new NullableDateRange({ from: day(10), to: day(12) }));
    from.setValue(day(5));
    // The written range is two days long, from the 10th to the 12th, so a start on the 5th moves
    // the end to the 7th.
    expect(control.value?.to).toEqual(day(7));
    // As if the clocks had changed in between.
    to.setValue(day(7, 23));
    // 23:00 on the 7th plus one hour is midnight on the 8th, and that day is kept.
    expect(control.value?.to).toEqual(day(8));
  });

  it('follows the form without answering', async () => {
    const { control, from, to } = await open(RangeType.FromAndToOption);
    const changed = vi.fn();
    control.valueChanges.subscribe(changed);
    control.setValue(new NullableDateRange({ from: day(3), to: day(4) }));
    control.disable();
    expect([from.value, to.value, from.disabled]).toEqual([day(3), day(4), true]);
    control.enable();
    control.setValue(null);
    expect([from.value, to.value, from.disabled]).toEqual([null, null, false]);
    // One call each for the two setValue calls, disable and enable. A control that answered a
    // write with a change of its own would add more.
    expect(changed).toHaveBeenCalledTimes(4);
    expect(control.pristine).toBe(true);
  });
});
