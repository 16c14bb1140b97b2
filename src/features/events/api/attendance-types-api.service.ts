import { Injectable } from '@angular/core';
import { CodeListApiService } from '@core/api/code-list-api.service';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import { AttendanceType } from '../records/attendance-type';

@Injectable()
export class AttendanceTypesApiService extends CodeListApiService<AttendanceType> {
  readonly endpoint = 'attendance-types';
  readonly model = AttendanceType;
  override readonly defaultSorter = DataGridSorter.createFromJSON(['order']);
}
