import { NgModule } from '@angular/core';
import { TeamsApiModule } from '../api/teams-api.module';

export { TouchTeamChooserComponent } from './touch-team-chooser.component';

/** Dialogs bring no services of their own for what loads late. */
@NgModule({ imports: [TeamsApiModule] })
export class TeamChooserModule {}
