import { NgModule } from '@angular/core';
import { PostPollStatsService } from './post-poll-stats.service';

@NgModule({ providers: [PostPollStatsService] })
export class PostPollStatsModule {}
