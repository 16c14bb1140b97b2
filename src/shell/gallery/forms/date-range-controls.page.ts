import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { NullableDateRange } from '@core/values/nullable-date-range';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { DateRangeControlComponent } from '@forms/controls/date-range/date-range-control.component';
import { RangeType } from '@forms/controls/date-range/range-type';
import { ControlStatesComponent } from './control-states.component';

@Component({
  selector: 'qor-gallery-date-range-controls',
  imports: [ControlStatesComponent, DateRangeControlComponent, ReactiveFormsModule],
  template: `
    <qor-gallery-control-states heading="Days" [filled]="days" [validators]="none">
      <ng-template let-control>
        <qor-date-range-control label="Camp" [rangeType]="RangeType.FromAndToRequired" [formControl]="control" />
      </ng-template>
    </qor-gallery-control-states>

    <qor-gallery-control-states heading="Times" [filled]="times" [wrong]="reversed" [validators]="none">
      <ng-template let-control>
        <qor-date-range-control
          fromControlLabel="Starts"
          toControlLabel="Ends"
          [hasTime]="true"
          [rangeType]="RangeType.FromRequiredToOption"
          [formControl]="control"
        />
      </ng-template>
    </qor-gallery-control-states>
  `,
})
export class DateRangeControlsPage {
  protected readonly RangeType = RangeType;
  protected readonly none = [];
  protected readonly days = new NullableDateRange({ from: new Date(2027, 6, 5), to: new Date(2027, 6, 9) });
  protected readonly times = new NullableDateTimeRange({
    from: new Date(2027, 4, 3, 17, 30),
    to: new Date(2027, 4, 3, 19),
  });
  protected readonly reversed = new NullableDateTimeRange({ from: this.times.to, to: this.times.from });
}
