import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';
import { FormControlKind } from './form-control-kind';

/** Dates, times and years. */
export const dateControlsDefinitions: VersatileDefinitions = {
  [FormControlKind.date]: () =>
    import('@forms/controls/date/date-control.component').then((m) => ({ component: m.DateControlComponent })),
  [FormControlKind.dateTime]: () =>
    import('@forms/controls/date-time/date-time-control.component').then((m) => ({
      component: m.DateTimeControlComponent,
    })),
  [FormControlKind.year]: () =>
    import('@forms/controls/year/year-control.component').then((m) => ({ component: m.YearControlComponent })),
};
