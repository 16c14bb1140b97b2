import { NgModule } from '@angular/core';
import { AddressesApiService } from './addresses-api.service';

@NgModule({ providers: [AddressesApiService] })
export class AddressesApiModule {}
