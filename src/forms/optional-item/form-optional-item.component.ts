import { Component, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IconComponent } from '@kit/icon/icon.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';

/** A part of a form that the user has added, and may take away again. */
@Component({
  selector: 'qor-form-optional-item',
  imports: [IconComponent, ListHeadingComponent, TranslocoPipe],
  template: `
    @let remove = 'shared/actions.remove.val' | transloco;
    @if (isBrowser) {
      <div class="removable-item-header">
        <h2>{{ title() }}</h2>
        @if (isRemovable()) {
          <button type="button" [attr.aria-label]="remove + ': ' + title()" (click)="removeClick.emit()">
            <qor-icon icon="close" width="14px" />
          </button>
        }
      </div>
    } @else {
      <div class="note">
        <qor-list-heading>{{ title() }}</qor-list-heading>
        @if (isRemovable()) {
          <button type="button" [attr.aria-label]="remove + ': ' + title()" (click)="removeClick.emit()">
            {{ remove }}
          </button>
        }
      </div>
    }
    <div class="form-layout"><ng-content /></div>
  `,
  styles: `
    :host {
      display: block;
    }

    :host(.removable-item) {
      padding: var(--qor-space-4);
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);
    }

    .note,
    .removable-item-header {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--qor-space-3);
    }

    h2 {
      flex: 1;
      margin: 0;
    }

    button {
      flex: none;
      min-width: var(--qor-touch-target);
      min-height: var(--qor-touch-target);
      padding: 0;
      border: 0;
      background: none;
      color: var(--theme-color-medium-text);
      font: inherit;
      font-size: var(--qor-text-s);
      text-decoration: underline;
      cursor: pointer;
    }

    .form-layout {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
    }
  `,
  // As an attribute, the title would also be a tooltip over everything.
  host: { '[class.removable-item]': 'isBrowser', '[attr.title]': 'null' },
})
export class FormOptionalItemComponent {
  readonly title = input<string | null>();
  readonly isRemovable = input(true);

  readonly removeClick = output();

  protected readonly isBrowser = injectIsBrowser();
}
