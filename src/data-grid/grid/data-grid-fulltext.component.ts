/*
 * Keeps the typed text and the checkbox for deleted records as local state and emits both together
 * when a search is asked for. Submitting the form, clearing the text and changing the checkbox
 * lead to emitSearch(); typing only updates the text. The inputs give the starting values and
 * replace the local state whenever they change. After the first rendering the field takes the
 * focus, unless that is switched off or the screen is small or not known in time.
 */
import {
  Component,
  type ElementRef,
  afterNextRender,
  inject,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { combineLatest, map, merge, take, timer } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ViewportService } from '@core/platform/viewport.service';
import { IconComponent } from '@kit/icon/icon.component';
import { IonCheckbox } from '@kit/toolkit-fields/ion-checkbox.component';

export interface DataGridFulltextSearch {
  /** Null after clearing. */
  fulltext: string | null;
  /** Only where the choice is offered. */
  includeDeleted?: boolean;
}

/** Milliseconds within which the viewport has to say that it is a desktop's. */
const AUTOFOCUS_PATIENCE = 100;

/** The search box of a grid. It searches when asked to, not with every key. */
@Component({
  selector: 'qor-data-grid-fulltext',
  imports: [IconComponent, IonCheckbox, TranslocoPipe],
  template: `
    @let label = placeholder() || ('shared.data_grid/labels.fulltext.val' | transloco);
    <form role="search" (submit)="$event.preventDefault(); emitSearch()">
      <input
        type="search"
        enterkeyhint="search"
        maxlength="100"
        [attr.aria-label]="label"
        [placeholder]="label"
        [value]="text() ?? ''"
        (input)="text.set(field.value)"
        #field
      />
      @if (text()) {
        <button type="button" [attr.aria-label]="'shared/actions.clear.val' | transloco" (click)="clear()">
          <qor-icon icon="remove-circle" width="16px" />
        </button>
      }
      <button type="submit" class="submit" [attr.aria-label]="'shared.data_grid/labels.fulltext.val' | transloco">
        <qor-icon icon="search" width="18px" />
      </button>
    </form>
    @if (includeDeletedVisible() && text()) {
      <ion-checkbox
        labelPlacement="end"
        [checked]="isDeletedIncluded()"
        (ionChange)="isDeletedIncluded.set($event.detail.checked); emitSearch()"
        >{{
          includeDeletedVisibleLabel() || ('shared.data_grid/labels.search_among_deleted.val' | transloco)
        }}</ion-checkbox
      >
    }
  `,
  styles: `
    :host {
      display: block;
    }

    form {
      display: flex;
      align-items: center;
      height: max(var(--qor-touch-target), 2.75em);
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);

      &:focus-within {
        box-shadow: 0 0 0 2px var(--theme-color-secondary-text);
      }
    }

    input {
      flex: 1;
      min-width: 0;
      height: 100%;
      padding-inline: var(--qor-space-4) 0;
      border: 0;
      outline: 0;
      background: none;
      color: inherit;
      font: inherit;
      appearance: none;

      &::placeholder {
        color: var(--theme-color-medium-text);
        opacity: 1;
      }

      &::-webkit-search-cancel-button {
        display: none;
      }
    }

    button {
      flex: none;
      display: grid;
      place-items: center;
      width: var(--qor-touch-target);
      height: 100%;
      padding: 0;
      border: 0;
      background: none;
      color: var(--theme-color-medium-text);
      cursor: pointer;
    }

    .submit {
      color: var(--theme-color-secondary-text);
    }

    ion-checkbox {
      padding-block: var(--qor-space-3);
      font-size: var(--qor-text-s);

      &::part(label) {
        white-space: normal;
      }
    }
  `,
})
export class DataGridFulltextComponent {
  readonly fulltext = input<string | null>(null);
  /** Already translated. */
  readonly placeholder = input<string | null>();
  /**
   * While false, there is no checkbox and the emitted search has no includeDeleted.
   */
  readonly includeDeletedVisible = input(false);
  readonly includeDeletedVisibleLabel = input<string | null>();
  readonly includeDeleted = input(false);
  readonly hasAutofocus = input(true);

  readonly searched = output<DataGridFulltextSearch>();

  /**
   * Writable, yet follows the input: typed text lasts until fulltext gets a different value.
   */
  protected readonly text = linkedSignal(() => this.fulltext());
  protected readonly isDeletedIncluded = linkedSignal(() => this.includeDeleted());

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private readonly viewport = inject(ViewportService);

  /**
   * The field exists only once the view is rendered, and reading a required view child earlier
   * would throw.
   */
  constructor() {
    // Created here because the render callback runs outside the injection context.
    const untilDestroyed = takeUntilDestroyed<boolean>();
    afterNextRender(() => {
      if (this.hasAutofocus())
        this.isSmallScreen()
          .pipe(untilDestroyed)
          .subscribe((isSmall) => isSmall || this.focus());
    });
  }

  /**
   * The text is emptied before emitSearch() reads it. The focus moves to the field because the
   * clear button disappears along with the text.
   */
  protected clear(): void {
    this.text.set(null);
    this.field().nativeElement.focus();
    this.emitSearch();
  }

  protected emitSearch(): void {
    const fulltext = this.text();
    // Spreading false adds no key. With the checkbox offered and ticked, 'judo' gives { fulltext:
    // 'judo', includeDeleted: true }, while clearing gives { fulltext: null, includeDeleted: false
    // }, since without a text the tick does not count.
    this.searched.emit({
      fulltext,
      ...(this.includeDeletedVisible() && { includeDeleted: !!fulltext && this.isDeletedIncluded() }),
    });
  }

  /** On a phone the keyboard would cover the rows. */
  private isSmallScreen() {
    const { isMobile$, isTablet$ } = this.viewport;
    // Waits until both streams have answered; one true is enough for a small screen.
    const answer$ = combineLatest([isMobile$, isTablet$]).pipe(map((answers) => answers.includes(true)));
    // The first answer wins. If the viewport says nothing within 100 ms, the timer's true counts
    // as a small screen and the focus stays where it is.
    return merge(answer$, timer(AUTOFOCUS_PATIENCE).pipe(map(() => true))).pipe(take(1));
  }

  private focus(): void {
    const { nativeElement } = this.field();
    nativeElement.focus();
    // A text that is already there gets selected, so typing replaces it.
    nativeElement.select();
  }
}
