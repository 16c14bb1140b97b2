import { Injectable, inject, signal } from '@angular/core';
import { of, switchMap, take } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { AuthService } from '@session/auth.service';

type Heights = Readonly<Record<string, number>>;

/** How much room the blocks of the home page took when they were last there, kept on the phone for each member. */
@Injectable()
export class HeldPlacesService {
  private readonly storage = inject(KeyValueStorageService);
  private readonly key = `Dashboard::Places::${inject(AuthService).currentSession$.value?.active_member?.id}`;
  private readonly known = signal<Heights>({});

  readonly heights = this.known.asReadonly();

  constructor() {
    this.storage
      .get$(this.key)
      .pipe(
        take(1),
        switchMap((text) => of(JSON.parse(text ?? '{}') as Heights)),
      )
      .subscribe({
        next: (heights) => this.known.update((newer) => ({ ...heights, ...newer })),
        // Then the blocks just come when they come.
        error: () => undefined,
      });
  }

  keep(name: string, height: number): void {
    if (this.known()[name] === height) return;
    this.known.update((heights) => ({ ...heights, [name]: height }));
    this.storage.set$(this.key, JSON.stringify(this.known())).subscribe({ error: () => undefined });
  }
}
