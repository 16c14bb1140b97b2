import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TRANSLOCO_TRANSPILER, TranslocoService } from '@jsverse/transloco';
import { type LinkTarget, type ResolvedLink, resolveLink } from './link-target';
import { type MarkupNode, parseMarkup } from './parse-markup';

interface ShownNode {
  kind: 'text' | 'b' | 'i' | 'address' | 'route';
  text?: string;
  link?: ResolvedLink;
  children?: ShownNode[];
}

/**
 * Shows a text whose translation has bold, italic or linked words. The markup is that of the translation alone:
 * parameters are always plain text.
 */
@Component({
  selector: 'qor-translated-markup',
  imports: [NgTemplateOutlet, RouterLink],
  template: `
    <ng-container [ngTemplateOutlet]="list" [ngTemplateOutletContext]="{ $implicit: nodes() }" />
    <ng-template #list let-nodes>
      @for (node of nodes; track $index) {
        @switch (node.kind) {
          @case ('text') {
            <span [textContent]="node.text"></span>
          }
          @case ('b') {
            <b><ng-container *ngTemplateOutlet="list; context: { $implicit: node.children }" /></b>
          }
          @case ('i') {
            <i><ng-container *ngTemplateOutlet="list; context: { $implicit: node.children }" /></i>
          }
          @case ('address') {
            <a [href]="node.link.url" [target]="node.link.target ?? ''" rel="noopener">
              <ng-container *ngTemplateOutlet="list; context: { $implicit: node.children }" />
            </a>
          }
          @case ('route') {
            <a [routerLink]="node.link.route" [target]="node.link.target">
              <ng-container *ngTemplateOutlet="list; context: { $implicit: node.children }" />
            </a>
          }
        }
      }
    </ng-template>
  `,
})
export class TranslatedMarkupComponent {
  private readonly transloco = inject(TranslocoService);
  private readonly transpiler = inject(TRANSLOCO_TRANSPILER);

  /** A translation key. */
  readonly key = input.required<string>();
  /** The parameters of the text, link targets among them. */
  readonly params = input<Readonly<Record<string, unknown>>>({});

  protected readonly nodes = computed(() => parseMarkup(this.findText(this.key())).map((node) => this.show(node)));

  private findText(key: string): string {
    const languages = [this.transloco.getActiveLang(), this.transloco.getDefaultLang()];
    const texts = languages.map((language) => this.transloco.getTranslation(language)[key] as string | undefined);
    return texts.find(Boolean) ?? key;
  }

  private show(node: MarkupNode): ShownNode {
    if (typeof node === 'string') return { kind: 'text', text: this.fill(node) };
    const children = node.children.map((child) => this.show(child));
    if (node.tag !== 'link') return { kind: node.tag, children };
    const link = resolveLink(this.params()[node.target ?? ''] as LinkTarget | undefined);
    return { kind: link.route ? 'route' : 'address', link, children };
  }

  private fill(value: string): string {
    return this.transpiler.transpile({ value, params: this.params(), translation: {}, key: this.key() });
  }
}
