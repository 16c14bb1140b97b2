import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import { SessionDeviceType } from './session-device-type';

const DEVICE_ICONS: Partial<Record<string, IconName>> = {
  [SessionDeviceType.browserAndroid]: 'device-android',
  [SessionDeviceType.appAndroid]: 'device-app-android',
  [SessionDeviceType.browserIos]: 'device-ios',
  [SessionDeviceType.appIos]: 'device-app-ios',
  [SessionDeviceType.mobile]: 'device-mobile',
  [SessionDeviceType.browserMobile]: 'device-mobile',
};

/** The client that opened a session. */
export class SessionUserAgent extends BaseEntity {
  @Field('String') value?: string | null;
  @Field('String') browser?: string | null;
  @Field('String') os?: string | null;
  @Field('String') device_type?: SessionDeviceType | null;

  get deviceIconName(): IconName {
    return DEVICE_ICONS[this.device_type ?? ''] ?? 'device-desktop';
  }

  get isMobileApp(): boolean {
    return this.device_type === SessionDeviceType.appAndroid || this.device_type === SessionDeviceType.appIos;
  }
}
