export enum SessionDeviceType {
  browserDesktop = 'browser_desktop',
  browserAndroid = 'browser_android',
  appAndroid = 'app_android',
  browserIos = 'browser_ios',
  appIos = 'app_ios',
  mobile = 'mobile',
  browserMobile = 'browser_mobile',
  other = 'other',
  browserOther = 'browser_other',
}
