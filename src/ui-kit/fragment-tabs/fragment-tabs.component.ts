import { AsyncPipe } from '@angular/common';
import { Component, Input, inject, input, output } from '@angular/core';
import { ActivatedRoute, type Params, Router } from '@angular/router';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { type Observable, ReplaySubject, asyncScheduler, auditTime, combineLatest, map, of, switchMap } from 'rxjs';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { BadgeComponent } from '@kit/badge/badge.component';
import { MaxDigitsPipe } from '@kit/max-digits/max-digits.pipe';
import { IonSegment } from '@kit/toolkit-fields/ion-segment.component';
import type { FragmentTabItem } from './fragment-tab-item';

/** Switches between the sections of a page. The chosen one stands in the address, where the page reads it. */
@Component({
  selector: 'qor-fragment-tabs',
  imports: [AsyncPipe, BadgeComponent, IonSegment, IonSegmentButton, MaxDigitsPipe],
  template: `
    @if (isTabsVisible$ | async) {
      <ion-segment
        [scrollable]="true"
        [value]="shownTab() ?? (selectedTab$ | async) ?? undefined"
        (ionChange)="changeSelectedTab($event.detail.value)"
      >
        @for (tab of tabs$ | async; track tab.value) {
          @if (!tab.isAvailable$ || (tab.isAvailable$ | async) === true) {
            <ion-segment-button [value]="tab.value" (click)="tabClick.emit()">
              <span class="label">
                {{ tab.title$ | async }}
                @if (tab.badgeValue$ | async; as count) {
                  <qor-badge qorAtom="dark">{{ count | maxDigits }}</qor-badge>
                }
              </span>
            </ion-segment-button>
          }
        }
      </ion-segment>
    }
  `,
  styleUrl: '../segment/segment.scss',
})
export class FragmentTabsComponent {
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);

  /** What the page shows, where that may be another section than its address names. */
  readonly shownTab = input<string | null>();
  readonly tabClick = output();

  protected readonly tabs$ = new ReplaySubject<readonly FragmentTabItem[]>(1);

  /** A single section needs no tabs. */
  protected readonly isTabsVisible$ = this.tabs$.pipe(
    switchMap((tabs) => (tabs.length ? countAvailable(tabs) : of(0))),
    map((count) => count > 1),
    shareUntilDestroyed(),
  );

  protected readonly selectedTab$ = combineLatest([this.tabs$, this.route.fragment]).pipe(
    map(([tabs, fragment]) => fragment || tabs[0]?.value),
  );

  @Input() set tabs(tabs: readonly FragmentTabItem[] | null | undefined) {
    this.tabs$.next(tabs ?? []);
  }

  /** Setting it opens that section. */
  @Input() set selectedTab(value: string | null | undefined) {
    if (value) this.changeSelectedTab(value);
  }

  changeSelectedTab(value: unknown): void {
    this.changeFragment(value ? String(value) : undefined);
  }

  changeFragment(fragment?: string, queryParams?: Params): void {
    setTimeout(() => this.router.navigate(['.'], { relativeTo: this.route, fragment, queryParams }));
  }
}

/** Speaks once every tab has said whether it is available, and only once for changes that come together. */
function countAvailable(tabs: readonly FragmentTabItem[]): Observable<number> {
  return combineLatest(tabs.map(({ isAvailable$ }) => isAvailable$ ?? of(true))).pipe(
    auditTime(0, asyncScheduler),
    map((answers) => answers.filter((isAvailable) => isAvailable === true).length),
  );
}
