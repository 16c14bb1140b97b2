import { Component, computed, input } from '@angular/core';
import { IconComponent } from '@kit/icon/icon.component';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';

export type ExternalLinkType = 'link' | 'email' | 'phone' | 'geo';

const LINKS: Readonly<Record<ExternalLinkType, { prefix: string; target: string }>> = {
  link: { prefix: '', target: '_blank' },
  email: { prefix: 'mailto:', target: '_self' },
  phone: { prefix: 'tel:', target: '_self' },
  geo: { prefix: 'geo:', target: '_self' },
};

/** A web address, mail address, phone number or position; a tap opens it outside the app. */
@Component({
  selector: 'qor-external-link-value',
  imports: [IconComponent],
  template: `
    @if (value()) {
      <a
        rel="noopener noreferrer"
        [attr.aria-label]="name()"
        [class.link-underline]="isBrowser"
        [href]="linkValue()"
        [target]="targetValue()"
      >
        <span>{{ text().slice(0, breakAt()) }}<wbr />{{ text().slice(breakAt()) }}</span>
        @if (showArrowIcon()) {
          <qor-icon icon="app-chevron-forward" width="16px" />
        }
      </a>
    }
  `,
  styles: `
    a {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
      color: var(--theme-color-secondary-text);
      text-decoration: none;
      overflow-wrap: anywhere;
    }

    .link-underline {
      text-decoration: underline;
    }

    qor-icon {
      flex: none;
    }
  `,
})
export class ExternalLinkValueComponent {
  readonly value = input<string | null>();
  readonly displayValue = input<string | null>();
  /** For who listens, where other links of the page show the same words. */
  readonly name = input<string | null>();
  readonly linkType = input<ExternalLinkType>('link');
  readonly showArrowIcon = input(false);

  readonly linkValue = computed(() => LINKS[this.linkType()].prefix + (this.value() ?? ''));
  readonly targetValue = computed(() => LINKS[this.linkType()].target);

  protected readonly text = computed(() => this.displayValue() || this.value() || '');
  /** A mail address that needs two lines goes on with its "@". */
  protected readonly breakAt = computed(() => Math.max(0, this.text().indexOf('@')));

  protected readonly isBrowser = injectIsBrowser();
}
