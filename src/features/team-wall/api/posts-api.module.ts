import { NgModule } from '@angular/core';
import { UserViewRecordsApiModule } from '@core/api/user-view-records-api.module';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { PostCommentsApiService } from './post-comments-api.service';
import { PostVotesApiService } from './post-votes-api.service';
import { PostsApiService } from './posts-api.service';
import { PostsUserViewRecordsService } from './posts-user-view-records.service';

@NgModule({
  imports: [MembersApiModule, UserViewRecordsApiModule],
  providers: [PostCommentsApiService, PostVotesApiService, PostsApiService, PostsUserViewRecordsService],
})
export class PostsApiModule {}
