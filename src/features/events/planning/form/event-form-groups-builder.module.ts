import { NgModule } from '@angular/core';
import { EventFormGroupsBuilder } from './event-form-groups-builder.service';

@NgModule({ providers: [EventFormGroupsBuilder] })
export class EventFormGroupsBuilderModule {}
