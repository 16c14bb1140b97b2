export enum DataViewExportFormat {
  xlsx = 'xlsx',
  csv = 'csv',
  pdf = 'pdf',
}
