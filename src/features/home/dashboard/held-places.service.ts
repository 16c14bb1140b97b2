import { Injectable, computed, inject, signal } from '@angular/core';
import { map, take } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { AuthService } from '@session/auth.service';
import { memberPreferenceKey } from '@session/selection/in-club-preference-key';

export type HeldPlace = 'banner' | 'reminders' | 'teams';

type Heights = Readonly<Record<HeldPlace, number>>;

/** In pixels. */
const TILES = 84;
const COLUMN = 640;
const MARGIN = 16;
/** How much wider than high a banner for phones is. */
const BANNER_SHAPE = 3.6;

/** What to expect of a member about whom nothing is known yet: a banner, and one team with news. */
const firstTime = (): Heights => ({
  reminders: 0,
  banner: Math.floor((Math.min(innerWidth, COLUMN) - 2 * MARGIN) / BANNER_SHAPE),
  teams: 71,
});

/** How much room the blocks of the home page took when they were last there, kept on the phone for each member. */
@Injectable()
export class HeldPlacesService {
  private readonly storage = inject(KeyValueStorageService);
  private readonly key = memberPreferenceKey('Dashboard::Places', inject(AuthService).currentSession$.value);
  private readonly known = signal(firstTime());

  readonly heights = this.known.asReadonly();
  /** Everything above the events, from top to bottom. */
  readonly above = computed(() => {
    const { reminders, banner, teams } = this.known();
    return [TILES, reminders, banner, teams].filter(Boolean);
  });

  constructor() {
    this.storage
      .get$(this.key)
      .pipe(
        take(1),
        map((text) => JSON.parse(text ?? '{}') as Partial<Heights>),
      )
      .subscribe({
        next: (heights) => this.known.update((known) => ({ ...known, ...heights })),
        // Then the blocks take the room that most of them need.
        error: () => undefined,
      });
  }

  keep(name: HeldPlace, height: number): void {
    if (this.known()[name] === height) return;
    this.known.update((heights) => ({ ...heights, [name]: height }));
    this.storage.set$(this.key, JSON.stringify(this.known())).subscribe({ error: () => undefined });
  }
}
