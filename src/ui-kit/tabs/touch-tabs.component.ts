/*
 * Draws the tabs as an Ionic segment and turns a tap into an action or a navigation. A tab appears
 * only with an action or a link, and one with `isAvailable$` stays hidden until that has emitted
 * true. The marked tab is set from outside through `activeTabId`.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { ActivatedRoute, Router, UrlTree } from '@angular/router';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { BadgeComponent } from '@kit/badge/badge.component';
import { MaxDigitsPipe } from '@kit/max-digits/max-digits.pipe';
import { IonSegment } from '@kit/toolkit-fields/ion-segment.component';
import type { TabItem } from './tab-item';
import { VersatileTabsComponent } from './versatile-tabs.component';

@Component({
  selector: 'qor-touch-tabs',
  imports: [AsyncPipe, BadgeComponent, IonSegment, IonSegmentButton, MaxDigitsPipe],
  template: `
    <ion-segment [scrollable]="true" [value]="activeTabId ?? undefined" (ionChange)="keepActiveTab(segment)" #segment>
      @for (tab of tabs; track tab.id) {
        @if ((tab.action || tab.link) && (!tab.isAvailable$ || (tab.isAvailable$ | async) === true)) {
          <ion-segment-button [value]="tab.id" (click)="open(tab)">
            <span class="label">
              {{ tab.title$ | async }}
              @if (tab.badge$ | async; as count) {
                <qor-badge qorAtom="dark">{{ count | maxDigits }}</qor-badge>
              }
            </span>
          </ion-segment-button>
        }
      }
    </ion-segment>
  `,
  styleUrl: '../segment/segment.scss',
})
export class TouchTabsComponent extends VersatileTabsComponent {
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);

  /**
   * A `UrlTree` is a complete address and goes to `navigateByUrl`. Other links are router
   * commands, wrapped in an array if needed and resolved from the current route: 'history' on a
   * route at '/payments' leads to '/payments/history'.
   */
  protected open(tab: TabItem): void {
    const { action, link } = tab;
    if (action) this.handleTabClick(tab);
    else if (link instanceof UrlTree) void this.router.navigateByUrl(link);
    else if (link) void this.router.navigate(Array.isArray(link) ? link : [link], { relativeTo: this.route });
  }

  /** Pages whose tabs lead to other pages stay marked as what they are. */
  protected keepActiveTab(segment: IonSegment): void {
    // The segment marks the tapped button by itself before it reports the change, so the value is
    // put back afterwards.
    if (this.preserveActiveTabId) segment.value = this.activeTabId ?? undefined;
  }
}
