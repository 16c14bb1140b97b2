import { InjectionToken } from '@angular/core';
import type { ReplaySubject } from 'rxjs';
import type { ClubContentImage } from '../records/club-content-image';

/** The picture for the place in which an element stands. */
export const CLUB_CONTENT_IMAGE$ = new InjectionToken<ReplaySubject<ClubContentImage>>('CLUB_CONTENT_IMAGE$');
