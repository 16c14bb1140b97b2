export enum TeamSettingsTab {
  general = 'general',
  web = 'web',
  configuration = 'configuration',
}
