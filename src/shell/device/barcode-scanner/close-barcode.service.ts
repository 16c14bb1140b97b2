import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Lets the overlay say that the user gives up. */
@Injectable({ providedIn: 'root' })
export class CloseBarcodeService {
  readonly closeScanner$ = new Subject<void>();
}
