import { Injectable, NgModule } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { InsuranceCompany } from '../records/insurance-company';

@Injectable()
export class InsuranceCompaniesApiService extends ReadApiService<InsuranceCompany> {
  readonly endpoint = 'insurance-companies';
  readonly model = InsuranceCompany;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}

@NgModule({ providers: [InsuranceCompaniesApiService] })
export class InsuranceCompaniesApiModule {}
