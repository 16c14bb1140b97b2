import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { MemberDrawerComponent } from './member-drawer.component';

/** Stands for the member's sheet until it is first opened: its forms and lists are no affair of the start. */
@Component({
  selector: 'qor-member-drawer-shell',
  imports: [MemberDrawerComponent, TranslocoPipe],
  template: `
    @defer (on immediate) {
      <qor-member-drawer [itemId]="itemId()" />
    } @loading {
      <p>{{ 'shared/labels.loading.val' | transloco }}</p>
    } @error {
      <p role="alert">{{ 'shared/labels.fail.val' | transloco }}</p>
    }
  `,
  styles: `
    p {
      margin: var(--qor-space-6) var(--qor-space-4);
      text-align: center;
    }
  `,
})
export class MemberDrawerShellComponent {
  readonly itemId = input.required<number>();
}
