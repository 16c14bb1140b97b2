import { DestroyRef, Directive, ElementRef, afterNextRender, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';

/**
 * Tells assistive technology what the toolkit's calendar shows: its own words are English, and it marks the chosen day
 * in a way that buttons don't have.
 */
@Directive({ selector: 'ion-datetime[qorCalendarAria]' })
export class CalendarAriaDirective {
  private readonly calendar = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly transloco = inject(TranslocoService);

  constructor() {
    const observer = new MutationObserver(() => this.describe());
    inject(DestroyRef).onDestroy(() => observer.disconnect());
    afterNextRender(() => {
      const { shadowRoot } = this.calendar;
      const attributeFilter = ['aria-label', 'aria-selected', 'class'];
      if (shadowRoot) observer.observe(shadowRoot, { attributeFilter, childList: true, subtree: true });
    });
  }

  private describe(): void {
    for (const day of this.find('.calendar-day')) {
      day.removeAttribute('aria-selected');
      change(day, 'aria-pressed', String(day.classList.contains('calendar-day-active')));
    }
    for (const toggle of this.find('.calendar-month-year-toggle')) toggle.removeAttribute('aria-label');
    const [previous, next] = this.find('.calendar-next-prev ion-button');
    change(previous, 'aria-label', this.transloco.translate('shared.forms/labels.previous_month.val'));
    change(next, 'aria-label', this.transloco.translate('shared.forms/labels.next_month.val'));
  }

  private find(selector: string): Element[] {
    return [...(this.calendar.shadowRoot?.querySelectorAll(selector) ?? [])];
  }
}

/** Only what differs, or the observer would hear of it again and again. */
function change(element: Element | undefined, name: string, value: string): void {
  if (element && element.getAttribute(name) !== value) element.setAttribute(name, value);
}
