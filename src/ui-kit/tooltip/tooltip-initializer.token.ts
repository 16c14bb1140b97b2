import { InjectionToken, type Injector, type TemplateRef } from '@angular/core';

export type TooltipContent = string | TemplateRef<unknown>;

/** A tooltip of one look, bound to the element that it explains. */
export interface InitializedTooltip {
  setContent(content: TooltipContent | null): void;
  setBackgroundColor(color: string): void;
  setPlacement(placement: string): void;
  /** Gives the element of the tooltip. */
  show(): HTMLElement;
  hide(): void;
  destroy(): void;
}

export type TooltipInitializer = (injector: Injector, hostElement: HTMLElement) => InitializedTooltip;

/** Phones have no tooltips; a look that has them binds them here. */
export const TOOLTIP_INITIALIZER = new InjectionToken<{ readonly hover?: TooltipInitializer }>('TOOLTIP_INITIALIZER', {
  factory: () => ({}),
});
