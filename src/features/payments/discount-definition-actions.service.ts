import { Injectable, type OnDestroy } from '@angular/core';
import { Subject, merge } from 'rxjs';
import type { DiscountDefinition } from './records/discount-definition';

/** Tells what happens to the club's rules for discounts. */
@Injectable({ providedIn: 'root' })
export class DiscountDefinitionActionsService implements OnDestroy {
  readonly discountDefinitionCreated = new Subject<DiscountDefinition>();
  readonly discountDefinitionUpdated = new Subject<DiscountDefinition>();
  readonly discountDefinitionDeleted = new Subject<DiscountDefinition>();
  readonly allDiscountDefinitionActions$ = merge(
    this.discountDefinitionCreated,
    this.discountDefinitionUpdated,
    this.discountDefinitionDeleted,
  );

  ngOnDestroy(): void {
    this.discountDefinitionCreated.complete();
    this.discountDefinitionUpdated.complete();
    this.discountDefinitionDeleted.complete();
  }
}
