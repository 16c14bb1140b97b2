import { collection } from '../core/collection.ts';

/** Phones that want push messages. */
export const pushTokens = collection<{ id: string; token: string; member_id: number }>('push-tokens');
