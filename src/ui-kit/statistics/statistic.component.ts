import { Component, TemplateRef, computed, input } from '@angular/core';
import type { RouterLink } from '@angular/router';
import { type ColoredText, isAtomText } from '@core/values/colored-text';

/** One figure of a `qor-statistics` bar, which draws it. */
@Component({ selector: 'qor-statistic[title][value]', template: '' })
export class StatisticComponent {
  readonly title = input<string | null>();
  /** Numbers come as the page has formatted them. */
  readonly value = input<string | number | ColoredText | TemplateRef<unknown> | null>();
  readonly link = input<RouterLink['routerLink'] | null>();
  readonly tooltip = input<string | null>();
  readonly suffix = input<string | null>();
  /** The fragment of the page's address that stands for the figure. */
  readonly linkFragment = input<string | null>();
  readonly isActive = input(false);
  /** Counts as chosen while the address names none of the figures. */
  readonly isDefault = input(false);
  /** Lets the figure grow past its column. */
  readonly ignoreMaxWidth = input(false);
  readonly suffixOnBottom = input(false);
  readonly action = input<(() => void) | null>();

  readonly isColoredText = computed(() => isAtomText(this.value()));
  readonly isTemplate = computed(() => this.value() instanceof TemplateRef);

  readonly canNavigate = (): boolean => !!this.linkFragment() && !this.link();
}
