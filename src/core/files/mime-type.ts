export enum MimeTypeGroup {
  audio = 'audio/*',
  video = 'video/*',
  image = 'image/*',
}

export enum MimeType {
  jpg = 'image/jpeg',
  png = 'image/png',
  pdf = 'application/pdf',
  csv = 'text/csv',
  xml = 'text/xml',
  xmlApp = 'application/xml',
  plainText = 'text/plain',
  openXml = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  msExcel = 'application/vnd.ms-excel',
}
