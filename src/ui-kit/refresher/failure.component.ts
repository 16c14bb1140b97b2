import { Component, ElementRef, inject, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { fromEvent, merge, switchMap, take } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whenShown, whenShownAgain } from '@core/lib/when-shown';
import { appReturns } from '@core/platform/app-returns';
import { ButtonComponent } from '@kit/button/button.component';

/**
 * In the place of what couldn't be loaded. It tries again by itself when the phone has a line again, and for whoever comes
 * back to the app or to the page.
 */
@Component({
  selector: 'qor-failure',
  imports: [ButtonComponent, TranslocoPipe],
  template: `
    <span>{{ 'shared/labels.fail.val' | transloco }}</span>
    <qor-button fill="link" (click)="again.emit()">{{ 'shared/actions.try_again.val' | transloco }}</qor-button>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: var(--qor-space-2);
      padding: var(--qor-space-2) var(--qor-space-2) var(--qor-space-2) var(--qor-space-4);
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);
    }
  `,
  host: { role: 'alert' },
})
export class FailureComponent {
  readonly again = output();

  constructor() {
    const element = inject<ElementRef<Element>>(ElementRef).nativeElement;
    const hasLineAgain$ = merge(fromEvent(window, 'online'), appReturns()).pipe(switchMap(() => whenShown(element)));
    merge(hasLineAgain$, whenShownAgain(element))
      .pipe(take(1), takeUntilDestroyed())
      .subscribe(() => this.again.emit());
  }
}
