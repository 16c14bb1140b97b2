import { NgModule } from '@angular/core';
import { ActionsApiService } from './actions-api.service';
import { ActionsTriggerService } from './actions-trigger.service';

@NgModule({ providers: [ActionsApiService, ActionsTriggerService] })
export class ActionsTriggerModule {}
