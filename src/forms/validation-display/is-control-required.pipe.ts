import { Pipe, type PipeTransform } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import type { Observable } from 'rxjs';
import { watchIsControlRequired } from './watch-is-control-required';

@Pipe({ name: 'isControlRequired$' })
export class IsControlRequiredPipe implements PipeTransform {
  transform(control: AbstractControl | null | undefined): Observable<boolean> {
    return watchIsControlRequired(control);
  }
}
