import { NgModule } from '@angular/core';
import { CountriesApiService } from './countries-api.service';
import { DialCodesApiService } from './dial-codes-api.service';
import { FlagsApiService } from './flags-api.service';
import { LanguagesApiService } from './languages-api.service';

@NgModule({ providers: [CountriesApiService, LanguagesApiService, DialCodesApiService, FlagsApiService] })
export class InternationalizationApiModule {}
