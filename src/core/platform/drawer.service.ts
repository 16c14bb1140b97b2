import type { Injector, Type } from '@angular/core';
import type { Observable } from 'rxjs';

export interface DrawerOptions {
  content: { component: Type<unknown>; componentParams?: Readonly<Record<string, unknown>> };
  injector?: Injector;
  /** What the sheet is about, where the same element shows different things: a second tap on one of them is no wish. */
  subject?: unknown;
  /** Heights at which the sheet rests, as fractions of the screen. */
  breakpoints?: number[];
  initialBreakpoint?: number;
  /** The place of a desktop drawer; a touch sheet ignores it. */
  width?: string;
  placement?: string;
}

export interface DrawerHandle {
  close(): void;
  afterClose$: Observable<void>;
}

/** Opens any element in a sheet at the bottom of the screen. */
export abstract class DrawerService {
  abstract create$(options: DrawerOptions): Observable<DrawerHandle>;
}
