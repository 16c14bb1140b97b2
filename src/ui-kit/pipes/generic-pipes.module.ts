import { NgModule } from '@angular/core';
import { AsAsyncPipe } from './as-async.pipe';
import { FormatBasedOnTypePipe } from './format-based-on-type.pipe';
import { IncludesPipe } from './includes.pipe';
import { IsEmptyPipe } from './is-empty.pipe';
import { IsStandaloneComponentPipe } from './is-standalone-component.pipe';
import { TrimPipe } from './trim.pipe';

const PIPES = [AsAsyncPipe, FormatBasedOnTypePipe, IncludesPipe, IsEmptyPipe, IsStandaloneComponentPipe, TrimPipe];

/** The small pipes that templates use together. */
@NgModule({ imports: PIPES, exports: PIPES })
export class GenericPipesModule {}
