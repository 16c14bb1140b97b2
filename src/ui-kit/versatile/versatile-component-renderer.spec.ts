/*
 * Drives both renderer directives through real shells and pages, with a loader whose promise the
 * test settles by hand. That lets a test change inputs, content or form state while the
 * implementation is still missing, and then look at what arrives in which order. Implementations
 * write what they receive to the shared log, which is renewed before each test. The card covers
 * inputs, outputs and projected content; the field covers the calls of a form control.
 */
import { ChangeDetectorRef, Component, ErrorHandler, EventEmitter, Input, Output, inject, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, NG_VALUE_ACCESSOR, ReactiveFormsModule } from '@angular/forms';
import { BaseVersatileComponent } from './base-versatile.component';
import { ReactiveVersatileControlValueAccessor } from './reactive-versatile-control-value-accessor.component';
import type { VersatileComponentData } from './versatile-component-data';
import { VersatileComponentRendererDirective } from './versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_CONFIGURATION, VersatileMode } from './versatile-components-configuration.token';
import { VersatileComponentsConfigurationService } from './versatile-components-configuration.service';
import { VersatileControlValueAccessorComponentRendererDirective } from './versatile-control-value-accessor-component-renderer.directive';
import { VERSATILE_PARENT_COMPONENT } from './versatile-parent-component.token';

/** The code of an implementation that arrives when the test says so. */
let arrive: (data: VersatileComponentData) => void;
let fail: (error: Error) => void;
/**
 * Calling the loader puts the functions of its new promise into arrive and fail, so a shell has to
 * be rendered before a test may use either.
 */
const loader = () => new Promise<VersatileComponentData>((resolve, reject) => ([arrive, fail] = [resolve, reject]));

let log: unknown[] = [];

@Component({ template: '' })
abstract class VersatileCardComponent extends BaseVersatileComponent {
  @Input() heading = 'no heading';
  @Input() count?: number;
  @Output() readonly opened = new EventEmitter<string>();
}

@Component({
  selector: 'qor-test-card',
  imports: [VersatileComponentRendererDirective],
  template: `
    <ng-container
      [qorVersatileComponentRenderer]="loader"
      [qorVersatileComponentRendererParentComponent]="this"
      [qorVersatileComponentRendererContentTpl]="content"
    />
    <ng-template #content><ng-content /></ng-template>
  `,
})
class CardComponent extends VersatileCardComponent {
  static readonly versatileConfiguration = { versatileExcludedInputs: ['source'] };

  @Input() source?: string;
  readonly loader = loader;
}

@Component({
  selector: 'qor-test-touch-card',
  template: `
    <button (click)="opened.emit(heading)">{{ heading }} {{ count }}</button>
    <p>: <ng-content /></p>
  `,
})
class TouchCardComponent extends VersatileCardComponent {
  readonly shell = inject(VERSATILE_PARENT_COMPONENT);

  constructor() {
    super();
    // The subscription starts in the constructor, before the renderer sets inputs, so the first
    // record is logged as well. A change is reduced to its new value, such as { heading: 'second'
    // }.
    this.changes$.subscribe((changes) =>
      log.push(Object.fromEntries(Object.entries(changes).map(([name, { currentValue }]) => [name, currentValue]))),
    );
  }
}

@Component({
  imports: [CardComponent],
  template: `
    <qor-test-card class="wide" [heading]="heading()" [count]="count()" source="kept" (opened)="opened.set($event)">
      <i>{{ text() }}</i>
      @if (isLong()) {
        <i>, more</i>
      }
    </qor-test-card>
  `,
})
class PageComponent {
  readonly heading = signal('first');
  readonly count = signal<number | undefined>(1);
  readonly text = signal('content');
  readonly isLong = signal(false);
  readonly opened = signal('');
}

@Component({ template: '' })
abstract class VersatileFieldComponent extends ReactiveVersatileControlValueAccessor {
  @Input() label = '';
}

/**
 * The shell is the value accessor that the form directive finds; the touch field below isn't
 * provided as one and hears from the form through the renderer.
 */
@Component({
  selector: 'qor-test-field',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: `<ng-container
    [qorVersatileControlValueAccessorComponentRenderer]="loader"
    [qorVersatileControlValueAccessorComponentRendererParentComponent]="this"
  />`,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: FieldComponent, multi: true }],
})
class FieldComponent extends VersatileFieldComponent {
  readonly loader = loader;
}

@Component({
  selector: 'qor-test-touch-field',
  template: `<input [value]="value" [disabled]="isDisabled" [attr.aria-label]="label" (input)="write($event)" />`,
})
class TouchFieldComponent extends VersatileFieldComponent {
  private readonly changeDetector = inject(ChangeDetectorRef);
  protected value = '';
  protected isDisabled = false;

  constructor() {
    super();
    this.writeValue$.subscribe((value) => {
      log.push('value');
      this.value = value as string;
      // The value is no input, so the view has to be marked for checking by hand.
      this.changeDetector.markForCheck();
    });
    this.setDisabledState$.subscribe((isDisabled) => {
      log.push('disabled');
      this.isDisabled = isDisabled;
    });
    this.registerOnChange$.subscribe(() => log.push('change callback'));
    this.registerOnTouched$.subscribe(() => log.push('touched callback'));
    this.changes$.subscribe(() => log.push('inputs'));
  }

  protected write({ target }: Event): void {
    // The callback is replayed during subscribe, so it runs at once with the typed text, and
    // unsubscribing keeps a later registration from reporting this text again.
    this.registerOnChange$.subscribe((report) => report((target as HTMLInputElement).value)).unsubscribe();
  }
}

@Component({
  imports: [FieldComponent, ReactiveFormsModule],
  template: `<qor-test-field label="Name" [formControl]="control" />`,
})
class FormPageComponent {
  /**
   * Starts disabled so that enabling it before the arrival makes a difference that the test can
   * see.
   */
  readonly control = new FormControl({ value: 'old', disabled: true });
}

describe('the renderer of versatile elements', () => {
  beforeEach(() => {
    log = [];
    TestBed.configureTestingModule({
      providers: [
        { provide: VERSATILE_COMPONENTS_CONFIGURATION, useValue: { mode: VersatileMode.touch } },
        VersatileComponentsConfigurationService,
      ],
    });
  });

  async function openPage() {
    const fixture = TestBed.createComponent(PageComponent);
    const { componentInstance: page, nativeElement } = fixture;
    const next = async (): Promise<string> => {
      // A timer runs after the pending microtasks, so the settled loader and the delayed host
      // class have been dealt with before the check.
      await new Promise((resolve) => setTimeout(resolve));
      fixture.detectChanges();
      return (nativeElement as HTMLElement).textContent.replace(/\s+/g, ' ').trim();
    };
    // The first round renders the shell, which calls the loader; after it arrive and fail belong
    // to this page.
    await next();
    return { page, next, host: nativeElement as HTMLElement };
  }

  it('tells a late implementation everything that has happened, in order', async () => {
    const { page, next, host } = await openPage();
    page.heading.set('second');
    await next();
    // Two signals set before one check make one record, the third in the log.
    page.count.set(undefined);
    page.heading.set('third');
    expect(await next()).toBe('');

    arrive({ component: TouchCardComponent });
    expect(await next()).toBe('third : content');
    // The first record is complete, the others hold just what changed. source is absent, and
    // undefined is passed on rather than dropped, so the old count 1 disappears.
    expect(log).toEqual([
      { heading: 'first', count: 1 },
      { heading: 'second' },
      { heading: 'third', count: undefined },
    ]);
    expect(host.querySelector('qor-test-card')?.className).toBe('wide v-ion');

    page.count.set(7);
    expect(await next()).toBe('third 7: content');
  });

  it('keeps the content of the page alive', async () => {
    const { page, next } = await openPage();
    // The projected nodes belong to the page's view and are checked with it, even before they have
    // a place in the document.
    page.text.set('changed while loading');
    arrive({ component: TouchCardComponent });
    expect(await next()).toBe('first 1: changed while loading');
    // Nodes added after the projection have to land inside the implementation too.
    page.isLong.set(true);
    expect(await next()).toBe('first 1: changed while loading, more');
    page.isLong.set(false);
    expect(await next()).toBe('first 1: changed while loading');
  });

  it('passes outputs to the page', async () => {
    const { page, next, host } = await openPage();
    arrive({ component: TouchCardComponent });
    await next();
    // The click emits 'first' from the implementation, the shell's emitter repeats it, and the
    // page stores it.
    host.querySelector('button')?.click();
    expect(page.opened()).toBe('first');
  });

  it('reports code that cannot be loaded', async () => {
    // The spy stands in for the real handler before the page opens, so the error is recorded and
    // goes no further.
    const handleError = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
    const { next } = await openPage();
    const error = new Error('offline');
    fail(error);
    expect(await next()).toBe('');
    expect(handleError).toHaveBeenCalledWith(error);
  });

  it('tells a late control its value, state and callbacks before its inputs', async () => {
    const fixture = TestBed.createComponent(FormPageComponent);
    const { control } = fixture.componentInstance;
    fixture.detectChanges();
    // The form has already given the shell 'old' and disabled by now. These calls replace both,
    // and since each stream keeps one entry, the implementation hears of 'new' and enabled alone.
    control.setValue('new');
    control.enable();
    arrive({ component: TouchFieldComponent });
    await fixture.whenStable();

    // Four entries come from prepare and then one record of inputs; a second 'value' would mean
    // that the old value had been replayed.
    expect(log).toEqual(['value', 'disabled', 'change callback', 'touched callback', 'inputs']);
    const input = (fixture.nativeElement as HTMLElement).querySelector('input') as HTMLInputElement;
    expect([input.value, input.disabled, input.ariaLabel ?? input.getAttribute('aria-label')]).toEqual([
      'new',
      false,
      'Name',
    ]);

    input.value = 'typed';
    input.dispatchEvent(new Event('input'));
    expect(control.value).toBe('typed');
    // This goes from the form through the shell's writeValue$ to the touch field, so the
    // subscriptions made in prepare must outlast the first values.
    control.setValue('from the page');
    await fixture.whenStable();
    expect(input.value).toBe('from the page');
  });
});
