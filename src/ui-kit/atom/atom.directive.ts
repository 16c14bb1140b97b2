import { Directive, Input, computed, signal } from '@angular/core';
import { type AtomType, isAtomType } from '@core/values/atom-type';

const ALIASES: Partial<Record<AtomType, string>> = { clubColor: 'secondary', neutral: 'medium' };

/** Gives an element its colour role: styles inside it take `--atom-color` and its variants from there. */
@Directive({ selector: '[qorAtom]', host: { '[class]': 'colorClass()' } })
export class AtomDirective {
  private readonly type = signal<AtomType | null>(null);

  /** The role as the page has named it. */
  readonly atomType = this.type.asReadonly();

  protected readonly colorClass = computed(() => {
    const type = this.type();
    return type ? `atom-color-${ALIASES[type] ?? type}` : '';
  });

  /** An empty value keeps the role. */
  @Input() set qorAtom(type: AtomType | '' | null | undefined) {
    if (!type) return;
    if (!isAtomType(type)) throw new Error(`unknown atom type (${String(type)})`);
    this.type.set(type);
  }
}
