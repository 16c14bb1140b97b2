import { NgModule } from '@angular/core';
import { EnumeratorsApiService } from './api/enumerators-api.service';

@NgModule({ providers: [EnumeratorsApiService] })
export class EnumeratorsModule {}
