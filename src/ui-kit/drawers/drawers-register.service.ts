import { Injectable, type OnDestroy, type Type } from '@angular/core';

/** The sheets that show a record, by the reference type of the record. Features register theirs. */
@Injectable()
export class DrawersRegisterService implements OnDestroy {
  private readonly drawers = new Map<number, Type<unknown>>();

  registerDrawer(key: number, component: Type<unknown>): void {
    if (this.drawers.has(key)) throw new Error('Drawer already registered');
    this.drawers.set(key, component);
  }

  isDrawerRegistered(key: number): boolean {
    return this.drawers.has(key);
  }

  getRegisteredDrawer(key: number): Type<unknown> | undefined {
    return this.drawers.get(key);
  }

  ngOnDestroy(): void {
    this.drawers.clear();
  }
}
