import { NgModule } from '@angular/core';
import { PostsApiModule } from '../api/posts-api.module';
import { DraftsApiModule } from '../drafts/drafts-api.module';
import { PostsModalFormsService } from './posts-modal-forms.service';

@NgModule({ imports: [DraftsApiModule, PostsApiModule], providers: [PostsModalFormsService] })
export class PostsModalFormsModule {}
