import { Directive, ElementRef, Injector, Input, type OnDestroy, TemplateRef, inject } from '@angular/core';
import { Subscription } from 'rxjs';
import { ViewportService } from '@core/platform/viewport.service';
import { followHover } from './follow-hover';
import { TOOLTIP_INITIALIZER, type TooltipContent } from './tooltip-initializer.token';

export interface ColoredTooltip {
  content: TooltipContent;
  color?: string;
}

const MINIMAL_VIEWPORT_WIDTH = 768;

/** Explains an element while the pointer rests on it. Also works as a host directive of others. */
@Directive({ selector: '[qorTooltip], [qorStandaloneTooltip]' })
export class TooltipDirective implements OnDestroy {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private hovering = Subscription.EMPTY;

  protected readonly initializedTooltip = inject(TOOLTIP_INITIALIZER).hover?.(this.injector, this.host);

  @Input() qorTooltipPlacement = 'bottom';

  @Input() set qorTooltip(tooltip: TooltipContent | ColoredTooltip | null | undefined) {
    const { initializedTooltip } = this;
    if (!initializedTooltip) return;
    initializedTooltip.hide();
    this.hovering.unsubscribe();
    if (!tooltip) {
      initializedTooltip.setContent(null);
      return;
    }

    if (this.injector.get(ViewportService).getViewportData().width >= MINIMAL_VIEWPORT_WIDTH) {
      this.hovering = followHover(this.host, initializedTooltip).subscribe();
    }
    if (typeof tooltip === 'string' || tooltip instanceof TemplateRef) {
      initializedTooltip.setContent(tooltip);
    } else {
      initializedTooltip.setContent(tooltip.content);
      if (tooltip.color) initializedTooltip.setBackgroundColor(tooltip.color);
    }
    initializedTooltip.setPlacement(this.qorTooltipPlacement);
  }

  ngOnDestroy(): void {
    this.hovering.unsubscribe();
    this.initializedTooltip?.destroy();
  }
}
