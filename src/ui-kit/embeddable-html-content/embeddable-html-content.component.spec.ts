import { Component, DestroyRef, inject, input, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import type { EmbeddableContentDefinition } from './embeddable-content-definition';
import { EmbeddableHtmlContentComponent } from './embeddable-html-content.component';

const destroyed: unknown[] = [];

@Component({ template: `{{ name() }}: <a href="/more">{{ note() }}</a>` })
class CardComponent {
  readonly name = input<string>();
  readonly note = input<string>();

  constructor() {
    inject(DestroyRef).onDestroy(() => destroyed.push(this.name()));
  }
}

const NAMES: Partial<Record<string, string>> = { '7': 'Video' };

const CARD: EmbeddableContentDefinition = {
  selector: '[data-meta-id]',
  component: { component: CardComponent },
  htmlAttributesMapping: [
    { htmlAttribute: 'data-meta-id', componentInput: 'name', componentInputValueFactory: (id) => NAMES[id ?? ''] },
  ],
  additionalInputs: [{ componentInput: 'note', value: 'watch' }],
};

const LINK: EmbeddableContentDefinition = {
  selector: 'a[href]',
  component: { component: CardComponent },
  htmlAttributesMapping: [{ htmlAttribute: 'href', componentInput: 'name' }],
  useInnerContentAsComponentInput: 'note',
};

@Component({
  imports: [EmbeddableHtmlContentComponent],
  template: `<qor-embeddable-html-content [html]="html()" [embeddableContent]="rules()" />`,
})
class HostComponent {
  readonly html = signal<string | undefined>(undefined);
  readonly rules = signal<readonly EmbeddableContentDefinition[] | undefined>(undefined);
}

describe('EmbeddableHtmlContentComponent', () => {
  async function show(html: string, rules?: readonly EmbeddableContentDefinition[]) {
    const fixture = TestBed.createComponent(HostComponent);
    const host = (fixture.nativeElement as HTMLElement).firstElementChild as HTMLElement;
    const change = async (next: string): Promise<void> => {
      fixture.componentInstance.html.set(next);
      await fixture.whenStable();
    };
    fixture.componentInstance.rules.set(rules);
    await change(html);
    return { fixture, host, change };
  }

  beforeEach(() => {
    destroyed.length = 0;
    TestBed.configureTestingModule({ imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })] });
  });

  it('puts live components in the place of what the rules select', async () => {
    const { host } = await show(
      '<p onclick="alert(1)">See <a href="https://club.example"><b>our</b> web</a></p><div data-meta-id="7">…</div>',
      [CARD, LINK],
    );

    expect(host.textContent).toBe('See https://club.example: our webVideo: watch');
    expect(host.querySelector('p')?.hasAttribute('onclick')).toBe(false);
  });

  it('gives each element to the first rule that selects it', async () => {
    const { host } = await show('<a href="https://club.example" data-meta-id="7">Tap</a>', [CARD, LINK]);

    expect(host.textContent).toBe('Video: watch');
  });

  it('draws nothing before it has its rules', async () => {
    expect((await show('<p>Text</p>')).host.textContent).toBe('');
    expect((await show('<p>Text</p>', [])).host.textContent).toBe('Text');
  });

  it('lets go of the components of an earlier text', async () => {
    const { fixture, host, change } = await show('<p data-meta-id="7"></p>', [CARD]);

    await change('<p data-meta-id="unknown"></p>');
    expect(destroyed).toEqual(['Video']);
    expect(host.textContent).toBe(': watch');

    fixture.destroy();
    expect(destroyed).toHaveLength(2);
  });
});
