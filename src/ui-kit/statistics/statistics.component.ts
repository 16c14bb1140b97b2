/*
 * Collects the projected `qor-statistic` elements, which draw nothing themselves, and draws a cell
 * for each from their signals. A figure with a link becomes an anchor unless `useFragmentTabs` is
 * on; otherwise an interactive one becomes a button and the rest a plain block. The link test has
 * to come first, because `isInteractive` accepts linked figures too. Anchors and buttons are both
 * fragment tabs, so the directive around them can work out the active one, which leaves through
 * `activeTabChange`. The highlight doesn't follow from that: it depends on `isActive`, which the
 * page sets on the figure.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, contentChildren, input, output } from '@angular/core';
import { RouterLink, RouterLinkActive } from '@angular/router';
import { ColoredTextComponent } from '@kit/colored-text/colored-text.component';
import { IconComponent } from '@kit/icon/icon.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { FragmentTabDirective } from './fragment-tab.directive';
import { FragmentTabsDirective } from './fragment-tabs.directive';
import { StatisticComponent } from './statistic.component';

/**
 * Lets a button navigate in fragment mode where the figure's own `canNavigate` would refuse. A
 * default figure without `linkFragment` is such a case: its `canNavigate` gives false, but with
 * this function the tab opens without an id and so clears the fragment. A button with an action
 * keeps the figure's rule and moves the address only if it has a fragment and no link. On an
 * anchor that rule gives false because of the link, which leaves the navigation to `routerLink`
 * alone.
 */
const always = (): boolean => true;

/** A bar of figures above a list. Each may be a link, run an action, or stand for a section of the page. */
@Component({
  selector: 'qor-statistics',
  imports: [
    ColoredTextComponent,
    FragmentTabDirective,
    FragmentTabsDirective,
    IconComponent,
    NgTemplateOutlet,
    RouterLink,
    RouterLinkActive,
    TooltipDirective,
  ],
  template: `
    <div class="figures" qorFragmentTabs (activeTabChange)="activeTabChange.emit($event)">
      @for (figure of figures(); track figure) {
        <div class="figure" [class.active]="figure.isActive()" [class.unlimited]="figure.ignoreMaxWidth()">
          @if (figure.link() && !useFragmentTabs()) {
            <a
              qorFragmentTab
              routerLinkActive="is-current-page"
              [canNavigate]="figure.canNavigate"
              [fragment]="figure.linkFragment() ?? undefined"
              [isDefault]="figure.isDefault()"
              [qorTooltip]="figure.tooltip()"
              [routerLink]="figure.link()"
              [routerLinkActiveOptions]="{ exact: true }"
              [tabId]="figure.linkFragment()"
              (click)="figure.action()?.()"
            >
              <ng-container [ngTemplateOutlet]="content" [ngTemplateOutletContext]="{ $implicit: figure }" />
            </a>
          } @else if (isInteractive(figure)) {
            <button
              type="button"
              qorFragmentTab
              [attr.aria-current]="figure.isActive() || null"
              [canNavigate]="useFragmentTabs() && !figure.action() ? always : figure.canNavigate"
              [isDefault]="figure.isDefault()"
              [qorTooltip]="figure.tooltip()"
              [tabId]="figure.linkFragment()"
              (click)="figure.action()?.()"
            >
              <ng-container [ngTemplateOutlet]="content" [ngTemplateOutletContext]="{ $implicit: figure }" />
            </button>
          } @else {
            <div class="quiet" [qorTooltip]="figure.tooltip()">
              <ng-container [ngTemplateOutlet]="content" [ngTemplateOutletContext]="{ $implicit: figure }" />
            </div>
          }
        </div>
      }
    </div>

    <ng-template let-figure #content>
      <span class="title">
        <span>{{ figure.title() }}</span>
        @if (figure.action() || figure.link()) {
          <qor-icon icon="app-chevron-forward-narrow" width="4px" height="10px" />
        }
      </span>
      <span class="value" [class.suffix-on-bottom]="figure.suffixOnBottom()">
        <span>
          @if (figure.isColoredText()) {
            <qor-colored-text [coloredText]="figure.value()" />
          } @else if (figure.isTemplate()) {
            <ng-container [ngTemplateOutlet]="figure.value()" />
          } @else {
            {{ figure.value() }}
          }
        </span>
        @if (figure.suffix()) {
          <span class="suffix">{{ figure.suffix() }}</span>
        }
      </span>
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }

    :host(.bordered) {
      border-bottom: 1px solid var(--theme-line);
    }

    .figures {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: 1px;
      overflow: hidden;

      @media (width >= 768px) {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }

      @media (width >= 992px) {
        grid-template-columns: repeat(4, minmax(0, 1fr));
      }

      @media (width >= 1200px) {
        grid-template-columns: repeat(6, minmax(0, 1fr));
      }
    }

    /* With large texts two figures beside each other would break. */
    @container (width < 17em) {
      .figures {
        grid-template-columns: minmax(0, 1fr);
      }
    }

    /* The lines between figures lie in the gaps of the grid. */
    .figure {
      box-shadow: 0 0 0 1px var(--ion-background-color-step-100);
    }

    .active {
      background: var(--theme-color-tertiary-fill);
      color: var(--theme-color-tertiary-on-fill);
    }

    .unlimited {
      @media (width >= 768px) {
        min-width: max-content;
      }
    }

    a,
    button,
    .quiet {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      align-content: start;
      gap: 2px;
      width: 100%;
      height: 100%;
      min-height: var(--qor-touch-target);
      padding: var(--qor-space-3) var(--qor-space-4);
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      text-decoration: none;
    }

    a,
    button {
      cursor: pointer;

      @media (hover: hover) {
        &:hover .title span {
          text-decoration: underline;
        }
      }
    }

    .quiet {
      user-select: text;
    }

    .is-current-page {
      cursor: default;
      pointer-events: none;
    }

    .title {
      display: flex;
      justify-content: space-between;
      align-items: center;
      gap: var(--qor-space-2);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);

      span {
        min-width: 0;
        overflow-wrap: anywhere;
      }

      qor-icon {
        flex: none;
        margin: 0;
      }
    }

    .active .title,
    .active .suffix {
      color: inherit;
    }

    .value {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      column-gap: var(--qor-space-1);
      font-size: var(--qor-text-xl);
      font-variant-numeric: tabular-nums;
      font-weight: 650;
      line-height: 1.25;
      overflow-wrap: anywhere;
    }

    .suffix-on-bottom {
      display: grid;
    }

    .suffix {
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      font-weight: 600;
    }
  `,
  host: { '[class.bordered]': 'hasBorder()' },
})
export class StatisticsComponent {
  /** The figures stand for sections of the page instead of leading to other pages. */
  readonly useFragmentTabs = input(false);
  /** Draws a line under the bar. */
  readonly hasBorder = input(true);

  /** The figure that the address stands for. */
  readonly activeTabChange = output<string | null>();

  /**
   * Finds direct children only, so a `qor-statistic` wrapped in another element isn't drawn. The
   * template tracks the instances themselves: a figure whose title or value changes keeps its
   * cell.
   */
  protected readonly figures = contentChildren(StatisticComponent);
  /**
   * Templates reach members of the class, not constants of the module, so the function is exposed
   * here.
   */
  protected readonly always = always;

  /**
   * Decides between a button and a plain block for figures that weren't drawn as anchors; a link
   * can only matter here while `useFragmentTabs` is on. The plain block carries no tab directive,
   * so a figure that gets false is left out when the active tab is chosen.
   */
  protected isInteractive(figure: StatisticComponent): boolean {
    // Being the default is enough on its own: in fragment mode, a figure 'All' with only
    // `isDefault` becomes a button that leads from '#paid' back to the address without a fragment.
    // With none of the four, the same figure is plain text that can be selected.
    return !!(figure.link() || figure.linkFragment() || figure.isDefault() || figure.action());
  }
}
