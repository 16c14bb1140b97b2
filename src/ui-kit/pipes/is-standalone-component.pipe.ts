import { Pipe, type PipeTransform, type Type } from '@angular/core';
import { hasStandaloneComponent } from '@core/lib/has-standalone-component';

/** Tells the two shapes of a dialog's body apart. */
@Pipe({ name: 'isStandaloneComponent' })
export class IsStandaloneComponentPipe implements PipeTransform {
  transform(data: unknown): data is { standaloneComponent: Type<unknown> } {
    return hasStandaloneComponent(data);
  }
}
