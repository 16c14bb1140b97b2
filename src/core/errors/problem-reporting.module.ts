import { NgModule } from '@angular/core';
import { ProblemReportingService } from './problem-reporting.service';
import { ReportingApiService } from './reporting-api.service';

@NgModule({ providers: [ProblemReportingService, ReportingApiService] })
export class ProblemReportingModule {}
