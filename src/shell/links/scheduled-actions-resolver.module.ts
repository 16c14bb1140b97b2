import { NgModule } from '@angular/core';
import { NotificationsApiModule } from '@features/inbox/api/notifications-api.module';
import { LinkResolverModule } from './link-resolver.module';
import { ScheduledActionsResolverService } from './scheduled-actions-resolver.service';

@NgModule({ imports: [LinkResolverModule, NotificationsApiModule], providers: [ScheduledActionsResolverService] })
export class ScheduledActionsResolverModule {}
