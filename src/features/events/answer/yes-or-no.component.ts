import { Component, input, output, signal } from '@angular/core';
import { ButtonComponent } from '@kit/button/button.component';

/** The two answers as buttons. Whoever has given one is offered the other. */
@Component({
  selector: 'qor-yes-or-no',
  imports: [ButtonComponent],
  template: `
    @if (yes() && !isAttending()) {
      <qor-button
        color="success"
        [isDisabled]="submitting() || !canAttend()"
        [isLoading]="submitting() && tapped() === true"
        (click)="give(true)"
        ><span>{{ yes() }}</span></qor-button
      >
    }
    @if (isAttending() !== false) {
      <qor-button
        color="danger"
        [fill]="isAttending() ? 'color' : 'link'"
        [isDisabled]="submitting()"
        [isLoading]="submitting() && tapped() === false"
        (click)="give(false)"
        ><span>{{ no() }}</span></qor-button
      >
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-3);
    }

    span {
      display: inline-block;

      &::first-letter {
        text-transform: uppercase;
      }
    }
  `,
})
export class YesOrNoComponent {
  /** Nothing where a yes isn't offered. */
  readonly yes = input<string | null>();
  readonly no = input.required<string>();
  /** What the member has said so far. */
  readonly isAttending = input<boolean | null>();
  readonly canAttend = input(true);
  /** An answer is on its way. */
  readonly submitting = input(false);

  readonly answer = output<boolean>();

  protected readonly tapped = signal<boolean | null>(null);

  protected give(isAttending: boolean): void {
    this.tapped.set(isAttending);
    this.answer.emit(isAttending);
  }
}
