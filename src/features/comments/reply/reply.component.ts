import { Component, DestroyRef, ElementRef, computed, inject, input, output, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { authorOf } from '@features/members/author/active-member-as-author-item.component';
import { MemberAuthorAvatarComponent } from '@features/members/avatars/member-author-avatar.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { ButtonComponent } from '@kit/button/button.component';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import { HoverDropdownDirective } from '@kit/dropdown/hover-dropdown.directive';
import { LinkComponent } from '@kit/link/link.component';
import { AuthService } from '@session/auth.service';
import { COMMENT_PROPERTY_TEXTS, CommentProperty, type NewReply, toNewReply } from './comment-property';
import { UnsentTextsService } from './unsent-texts.service';

/** Where a comment or an answer is written. Its text stays until `UnsentTextsService` has sent it. */
@Component({
  selector: 'qor-reply',
  imports: [
    ButtonComponent,
    FormsModule,
    HoverDropdownDirective,
    LinkComponent,
    MemberAuthorAvatarComponent,
    TextareaControlComponent,
    TranslocoPipe,
  ],
  template: `
    @if (author(); as author) {
      <qor-member-author-avatar [author]="author" [size]="simple() ? 'small' : 'medium'" />
    }
    <div class="form">
      @let label = submitButtonLabel() ?? ('modules.comments/actions.add_comment.val' | transloco);
      <qor-textarea-control
        [allowEmoticons]="true"
        [autoSize]="{ minRows: simple() ? 1 : 2, maxRows: 10 }"
        [labelOnTop]="true"
        [placeholder]="label"
        [ngModel]="replyText()"
        (ngModelChange)="write($event)"
      />
      @if (hasVisibilityChoice()) {
        @if (texts[property()].hint; as hint) {
          <p class="hint">{{ hint | transloco }}</p>
        }
      }
      <div #actions class="actions">
        @if (hasVisibilityChoice()) {
          <qor-link
            [qorDropdownTitle]="'modules.comments/labels.comment_visibility.title' | transloco"
            [qorHoverDropdown]="choices()"
            >{{ texts[property()].label | transloco }}</qor-link
          >
        }
        <qor-button
          color="systemContrast"
          size="small"
          [isDisabled]="!replyText().trim()"
          [isLoading]="submitting()"
          (click)="submitForm()"
          >{{ label }}</qor-button
        >
      </div>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--qor-space-3);
    }

    /* Also on a card the field can be seen. */
    .form {
      --field-background: color-mix(in srgb, var(--ion-text-color) 6%, transparent);

      flex: 1;
      min-width: 0;
    }

    .hint {
      margin: var(--qor-space-2) 0 0;
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }

    .actions {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: flex-end;
      gap: var(--qor-space-2) var(--qor-space-4);
      margin-top: var(--qor-space-2);
      scroll-margin-bottom: var(--qor-space-2);
    }

    qor-link {
      min-height: var(--qor-touch-target);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }
  `,
  host: { '(window:resize)': 'keepInSight()' },
})
export class ReplyComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly unsentTexts = inject(UnsentTextsService);
  private readonly translations = inject(TranslocoService);
  private readonly textarea = viewChild.required(TextareaControlComponent);
  private readonly actions = viewChild<ElementRef<HTMLElement>>('actions');

  /** For answers: lower, and always for everybody. */
  readonly simple = input(false);
  readonly submitting = input(false);
  readonly submitButtonLabel = input<string>();
  readonly isVisibilityAllowed = input(true);
  readonly canSendWithoutNotifications = input(false);
  /** Names what the text is about, so that it is found again when the form has been away. */
  readonly place = input.required<string>();

  readonly replyAdded = output<NewReply>();

  private readonly session = toSignal(inject(AuthService).currentSession$);
  protected readonly author = computed(() => authorOf(this.session()));
  protected readonly replyText = computed(() => this.unsentTexts.at(this.place()).text);
  protected readonly property = computed(() => this.unsentTexts.at(this.place()).property);
  protected readonly texts = COMMENT_PROPERTY_TEXTS;
  protected readonly hasVisibilityChoice = computed(() => this.isVisibilityAllowed() && !this.simple());

  protected readonly choices = computed<DropdownItem[]>(() =>
    Object.values(CommentProperty)
      .filter((one) => one !== CommentProperty.allWithoutNotification || this.canSendWithoutNotifications())
      .map((one) => ({
        title: this.translations.translate(COMMENT_PROPERTY_TEXTS[one].label),
        isSelected: one === this.property(),
        action: () => this.unsentTexts.keep(this.place(), { property: one }),
      })),
  );

  constructor() {
    const growth = new ResizeObserver(() => this.keepInSight());
    growth.observe(this.host);
    inject(DestroyRef).onDestroy(() => growth.disconnect());
  }

  submitForm(): void {
    const text = this.replyText();
    if (!text.trim()) this.focus();
    else if (!this.submitting()) this.replyAdded.emit(toNewReply(text, this.property()));
  }

  focus(): void {
    this.textarea().focus();
  }

  /** The keyboard leaves half of the screen, and the text grows: the button under it has to stay within reach. */
  protected keepInSight(): void {
    if (!this.host.contains(document.activeElement)) return;
    this.actions()?.nativeElement.scrollIntoView({ block: 'nearest' });
  }

  protected write(text: string | null): void {
    this.unsentTexts.keep(this.place(), { text: text ?? '' });
  }
}
