import { type Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Club } from '@core/records/club';
import { PublicClubsApiService } from '@features/clubs/api/public-clubs-api.service';

const CLUBHOUSE = { latitude: 51.4613, longitude: -0.3037 };

/** Each has its own colours. */
export function clubsOfTheDemo(): Signal<Club[]> {
  return toSignal(inject(PublicClubsApiService).getClosestClubs(CLUBHOUSE), { initialValue: [] });
}
