import {
  ApplicationRef,
  Component,
  type ComponentRef,
  DestroyRef,
  ElementRef,
  EnvironmentInjector,
  Injector,
  ViewEncapsulation,
  createComponent,
  effect,
  inject,
  input,
  untracked,
} from '@angular/core';
import { injectIsTouch } from '@kit/versatile/inject-is-touch';
import { sanitizeHtml } from '@kit/rte/sanitize-html';
import type { EmbeddableContentDefinition } from './embeddable-content-definition';
import { marksInSelectors } from './marks-in-selectors';

const WRAPPER = 'qor-embeddable-html-content-component';

/** Rich text in which chosen elements are live parts of the app: video previews, links that open outside. */
@Component({
  selector: 'qor-embeddable-html-content',
  template: '',
  styleUrl: '../rte/prose.scss',
  encapsulation: ViewEncapsulation.None,
  host: { class: 'prose', dir: 'auto', '[class.prose--touch]': 'isTouch' },
})
export class EmbeddableHtmlContentComponent {
  readonly html = input<string | null>();
  readonly embeddableContent = input<readonly EmbeddableContentDefinition[] | null>();
  /** Images and frames of the text itself: whoever reads it asks for them at addresses that its writer has chosen. */
  readonly hasMedia = input(true);

  protected readonly isTouch = injectIsTouch();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly applicationRef = inject(ApplicationRef);
  private attachedEmbeddedComponents: ComponentRef<unknown>[] = [];

  constructor() {
    effect(() => {
      const [html, definitions] = [this.html(), this.embeddableContent()];
      untracked(() => (html && definitions ? this.render(html, definitions) : this.render('', [])));
    });
    inject(DestroyRef).onDestroy(() => this.destroyAttachedComponents());
  }

  private render(html: string, definitions: readonly EmbeddableContentDefinition[]): void {
    this.destroyAttachedComponents();
    this.host.innerHTML = sanitizeHtml(html, marksInSelectors(definitions), this.hasMedia());
    for (const definition of definitions) {
      for (const element of this.findReplaceable(definition.selector)) this.embed(definition, element);
    }
  }

  /** Elements of the text itself, not those that an embedded component has drawn. */
  private findReplaceable(selector: string): Element[] {
    return [...this.host.querySelectorAll(selector)].filter((element) => !element.closest(WRAPPER));
  }

  private embed(definition: EmbeddableContentDefinition, element: Element): void {
    if (!this.host.contains(element)) return;
    const wrapper = this.createEmbeddableContentWrapperElement(element);
    this.attachedEmbeddedComponents.push(this.createEmbeddableComponent(definition, element, wrapper));
  }

  private createEmbeddableContentWrapperElement(element: Element): HTMLElement {
    const wrapper = document.createElement(WRAPPER);
    wrapper.style.display = 'contents';
    element.replaceWith(wrapper);
    return wrapper;
  }

  private createEmbeddableComponent(
    definition: EmbeddableContentDefinition,
    element: Element,
    hostElement: HTMLElement,
  ): ComponentRef<unknown> {
    const elementInjector = definition.component.parentInjector ?? this.injector;
    const environmentInjector = elementInjector.get(EnvironmentInjector);
    const componentRef = createComponent(definition.component.component, {
      elementInjector,
      environmentInjector,
      hostElement,
    });
    for (const [name, value] of inputsOf(definition, element)) componentRef.setInput(name, value);
    this.applicationRef.attachView(componentRef.hostView);
    return componentRef;
  }

  /** The application lets go of a destroyed view by itself. */
  private destroyAttachedComponents(): void {
    for (const componentRef of this.attachedEmbeddedComponents) componentRef.destroy();
    this.attachedEmbeddedComponents = [];
  }
}

function* inputsOf(definition: EmbeddableContentDefinition, element: Element): Generator<[string, unknown]> {
  for (const { htmlAttribute, componentInput, componentInputValueFactory } of definition.htmlAttributesMapping ?? []) {
    const value = element.getAttribute(htmlAttribute);
    yield [componentInput, componentInputValueFactory ? componentInputValueFactory(value) : value];
  }
  const textInput = definition.useInnerContentAsComponentInput;
  if (textInput) yield [textInput, element.textContent];
  for (const { componentInput, value } of definition.additionalInputs ?? []) yield [componentInput, value];
}
