import { inject } from '@angular/core';
import { StorageProviderService } from '@core/api/storage-provider.service';
import type { ExpiringMap } from '@core/lib/expiring-map';
import type { Member } from '../records/member';

const KEPT_FOR = 900_000;
const STORED_MEMBERS = 50;

/** Lists name the same few members again and again. */
export const storedMembers = (): ExpiringMap<number, Member> =>
  inject(StorageProviderService).provideStorage('generalMembersEndpoint', STORED_MEMBERS, KEPT_FOR);
