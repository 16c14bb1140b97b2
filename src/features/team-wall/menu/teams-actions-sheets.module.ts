import { NgModule } from '@angular/core';
import { PostPollStatsModule } from '../poll/post-poll-stats.module';
import { PostsModalFormsModule } from '../writing/posts-modal-forms.module';
import { PostDropdownService } from './post-dropdown.service';
import { TeamsActionsSheetsService } from './teams-actions-sheets.service';

@NgModule({
  imports: [PostPollStatsModule, PostsModalFormsModule],
  providers: [PostDropdownService, TeamsActionsSheetsService],
})
export class TeamsActionsSheetsModule {}
