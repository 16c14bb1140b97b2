import { Component, EventEmitter, Input, type OnInit, Output } from '@angular/core';
import { BehaviorSubject, Subject } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { ListboxOption } from './listbox-option';

export type MapListboxOption = (option: ListboxOption) => ListboxOption;

/** What every look of the full-text listbox has in common. */
@Component({ selector: 'qor-versatile-fulltext-listbox', template: '' })
export abstract class VersatileFulltextListboxComponent extends BaseVersatileComponent implements OnInit {
  protected readonly mapItem$ = new BehaviorSubject<MapListboxOption | null | undefined>(null);
  protected readonly changed$ = new Subject<void>();

  @Input() placeholder?: string;
  @Input() inputIcon?: IconName;

  @Output() readonly valueSelected = new EventEmitter<ListboxOption>();
  /** Gives the page a function that has the shown options mapped again. */
  @Output() readonly emitChangeCallbackFn = new EventEmitter<() => void>();

  /** Changes every option before it is shown. */
  @Input() set mapItem(mapItem: MapListboxOption | null | undefined) {
    this.mapItem$.next(mapItem);
  }

  get mapItem(): MapListboxOption | null | undefined {
    return this.mapItem$.value;
  }

  ngOnInit(): void {
    this.emitChangeCallbackFn.emit(() => this.changed$.next());
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.changed$.complete();
    this.emitChangeCallbackFn.complete();
    this.mapItem$.complete();
    this.valueSelected.complete();
  }

  focus(): void {
    setTimeout(() => this.focusHandler());
  }

  protected abstract focusHandler(): void;
}
