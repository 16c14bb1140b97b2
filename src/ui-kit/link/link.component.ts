import { Component, ElementRef, HostAttributeToken, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { filter, fromEvent, merge } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { LocationService } from '@core/platform/location.service';
import { IconComponent } from '@kit/icon/icon.component';
import { PressableDirective } from '@kit/pressable/pressable.directive';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';

/**
 * A link within a text. Where it leads is up to the page: a `routerLink` or a click handler on the same element. With a
 * handler it is called a button, unless the page says `role="link"` because another site opens.
 */
@Component({
  selector: 'qor-link',
  imports: [IconComponent],
  template: `
    @if (icon()) {
      <qor-icon [icon]="icon()" width="14px" />
    }
    <span class="text"><ng-content /></span>
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
      max-width: 100%;
      border-radius: 2px;
      cursor: pointer;
    }

    .text {
      text-decoration: underline;
      text-underline-offset: 0.15em;
    }

    :host(.club) {
      color: var(--theme-color-secondary-text);
      font-weight: 600;
    }

    :host(.club) .text {
      text-decoration: none;
    }

    @media (hover: hover) {
      :host(.club:hover) .text {
        text-decoration: underline;
      }
    }

    :host(.one-line) .text {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    :host(.wrap) .text {
      white-space: normal;
    }

    :host(.disabled) {
      color: var(--theme-color-medium-text);
      cursor: not-allowed;
    }

    :host(.disabled) .text {
      text-decoration: none;
    }
  `,
  hostDirectives: [{ directive: PressableDirective, inputs: ['isDisabled'] }],
  host: {
    '[attr.role]': 'role',
    '[class.disabled]': 'isDisabled()',
    '[class.club]': 'useClubColors()',
    '[class.one-line]': 'isTextOverflowEnabled()',
    '[class.wrap]': 'isTextWrapEnabled()',
  },
})
export class LinkComponent {
  /** Directives on the same element may set it too. */
  readonly isDisabled = inject(PressableDirective).isDisabled;
  readonly icon = input<IconName | null>();
  readonly useClubColors = input(false);
  /** One line, cut with an ellipsis. */
  readonly isTextOverflowEnabled = input(false);
  readonly isTextWrapEnabled = input(false);

  private readonly isBrowser = injectIsBrowser();
  private readonly routerLink = inject(RouterLink, { self: true, optional: true });
  protected readonly role =
    inject(new HostAttributeToken('role'), { optional: true }) ?? (this.routerLink ? 'link' : 'button');

  constructor() {
    this.observeElementClicksToOpenRouterLinkInNewBrowserTab();
  }

  /** On a desktop people open pages beside the current one; the router would open them in its place. */
  private observeElementClicksToOpenRouterLinkInNewBrowserTab(): void {
    const { routerLink } = this;
    if (!routerLink || !this.isBrowser) return;
    const location = inject(LocationService);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const capture = { capture: true };
    merge(
      fromEvent<MouseEvent>(host, 'click', capture).pipe(filter(isWithNewTabKey)),
      fromEvent<MouseEvent>(host, 'mouseup', capture).pipe(filter(({ button }) => button === 1)),
    )
      .pipe(takeUntilDestroyed())
      .subscribe((event) => {
        event.stopImmediatePropagation();
        event.preventDefault();
        const address = routerLink.urlTree?.toString();
        if (address && !this.isDisabled()) location.openLink(address, '_blank');
      });
  }
}

function isWithNewTabKey({ metaKey, ctrlKey }: MouseEvent): boolean {
  return navigator.userAgent.includes('Mac OS') ? metaKey : ctrlKey;
}
