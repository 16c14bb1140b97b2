/*
 * Binds the example-events endpoint to the ExampleEvent model and provides the resulting service
 * to injectors that import the module.
 */
import { Injectable, NgModule } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { ExampleEvent } from './example-event';

@Injectable()
export class ExampleEventsApiService extends CrudApiService<ExampleEvent> {
  readonly endpoint = 'example-events';
  readonly model = ExampleEvent;
}

@NgModule({ providers: [ExampleEventsApiService] })
export class ExampleEventsApiModule {}
