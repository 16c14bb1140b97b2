import { ErrorHandler, Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import type { ScheduledAction } from '@features/inbox/records/scheduled-action';
import { ScheduledActionsService } from '@features/inbox/scheduled-actions/scheduled-actions.service';
import { type UserInClubReference, isSameUserInClubMemberId } from '@session/records/user-in-club-id';
import { ScheduledActionsResolverService } from '../links/scheduled-actions-resolver.service';

/** Milliseconds that the start waits for the actions; they go on without it. */
const TIME_LIMIT = 3000;

/** Does at the start what was left for the login and member that are open now. */
@Injectable({ providedIn: 'root' })
export class ScheduledActionsRunnerService {
  private readonly scheduledActions = inject(ScheduledActionsService);
  private readonly resolver = inject(ScheduledActionsResolverService);
  private readonly errorHandler = inject(ErrorHandler);

  async executeScheduledActions(openedId: UserInClubReference | null): Promise<void> {
    try {
      const actions = await firstValueFrom(this.scheduledActions.consumeScheduledActions());
      if (!actions || !openedId) return;
      const runs = this.ownActions(actions, openedId).map((action) =>
        firstValueFrom(this.resolver.processScheduledAction(action)),
      );
      await Promise.race([Promise.all(runs), new Promise((resolve) => setTimeout(resolve, TIME_LIMIT))]);
    } catch (originalError) {
      this.errorHandler.handleError(new DebugError('Executing scheduled actions failed.', { originalError }));
    }
  }

  private ownActions(actions: readonly ScheduledAction[], openedId: UserInClubReference): ScheduledAction[] {
    const own = actions.filter(({ userInClubMemberId }) => isSameUserInClubMemberId(userInClubMemberId, openedId));
    if (own.length < actions.length) {
      this.errorHandler.handleError(
        new DebugError('Skipping some scheduled actions execution, the userInClubMemberIds differ.', {
          userInClubMemberId: openedId,
          actions,
        }),
      );
    }
    return own;
  }
}
