import { Component, DestroyRef, ViewChild, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { focusRenderedInstance } from '@kit/versatile/focus-rendered-instance';
import { StreamInput } from '@kit/versatile/stream-input';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileFulltextListboxComponent } from './versatile-fulltext-listbox.component';

/**
 * Base of elements that let the user search for one record. They provide themselves as `FULLTEXT_LISTBOX` and show the
 * renderer in their own template.
 */
@Component({ selector: 'qor-base-fulltext-listbox', template: '' })
export abstract class BaseFulltextListboxComponent extends VersatileFulltextListboxComponent {
  private readonly destroyRef = inject(DestroyRef);

  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.fulltextListbox];

  @StreamInput()
  @ViewChild(VersatileComponentRendererDirective)
  protected readonly versatileComponentRendererDirective$!: Observable<VersatileComponentRendererDirective>;

  protected focusHandler(): void {
    focusRenderedInstance(this.versatileComponentRendererDirective$)
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe();
  }
}
