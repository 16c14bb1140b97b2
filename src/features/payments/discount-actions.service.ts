import { Injectable, type OnDestroy } from '@angular/core';
import { Subject, merge } from 'rxjs';
import type { Discount } from './records/discount';

/** Tells what happens to the discounts of payments. */
@Injectable({ providedIn: 'root' })
export class DiscountActionsService implements OnDestroy {
  readonly discountCreated = new Subject<Discount>();
  readonly discountUpdated = new Subject<Discount>();
  readonly discountDeleted = new Subject<Discount>();
  readonly allDiscountActions$ = merge(this.discountCreated, this.discountUpdated, this.discountDeleted);

  ngOnDestroy(): void {
    this.discountCreated.complete();
    this.discountUpdated.complete();
    this.discountDeleted.complete();
  }
}
