import { Clipboard } from '@angular/cdk/clipboard';
import { LowerCasePipe } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { Subject, map, startWith, switchMap, timer } from 'rxjs';
import { IconComponent } from '@kit/icon/icon.component';

const COPIED_MS = 5000;

/** A text to take along: a field that is selected on focus, and a button that copies it. */
@Component({
  selector: 'qor-value-copy[value]',
  imports: [IconComponent, LowerCasePipe, TranslocoPipe],
  template: `
    <input readonly [attr.aria-label]="value()" [value]="value() ?? ''" (focus)="select(field)" #field />
    <button type="button" [class.copied]="isCopied()" (click)="copyLink(field)">
      <qor-icon width="16px" [icon]="isCopied() ? 'task-checklist-check' : 'task-checklist-add'" />
      <span aria-live="polite">{{
        (isCopied() ? 'shared/labels.copied.val' : 'shared/actions.copy.val') | transloco | lowercase
      }}</span>
    </button>
  `,
  styles: `
    :host {
      display: flex;
      min-height: var(--qor-touch-target);
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
    }

    input {
      flex: 1;
      min-width: 0;
      padding: 0 var(--qor-space-3);
      border: 0;
      border-radius: inherit;
      background: none;
      color: inherit;
      font: inherit;
      text-overflow: ellipsis;
    }

    button {
      display: flex;
      flex: none;
      align-items: center;
      gap: var(--qor-space-2);
      padding: 0 var(--qor-space-4);
      border: 0;
      border-radius: inherit;
      background: var(--theme-color-primary-fill);
      color: var(--theme-color-primary-on-fill);
      font: inherit;
      font-weight: 600;
      cursor: pointer;
      transition:
        background 0.15s,
        color 0.15s;
    }

    button.copied {
      background: none;
      color: var(--theme-color-success-text);
    }
  `,
})
export class ValueCopyComponent {
  private readonly clipboard = inject(Clipboard);
  private readonly copied$ = new Subject<void>();

  readonly value = input<string | null>();

  protected readonly isCopied = toSignal(
    this.copied$.pipe(
      switchMap(() =>
        timer(COPIED_MS).pipe(
          map(() => false),
          startWith(true),
        ),
      ),
    ),
    { initialValue: false },
  );

  /** Where copying fails, the text stays selected for copying by hand. */
  protected copyLink(field: HTMLInputElement): void {
    const isCopied = this.clipboard.copy(String(this.value() ?? ''));
    this.select(field);
    if (isCopied) this.copied$.next();
  }

  protected select(field: HTMLInputElement): void {
    field.setSelectionRange(0, 99_999);
  }
}
