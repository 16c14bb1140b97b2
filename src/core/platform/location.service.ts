export interface MapPosition {
  latitude: number;
  longitude: number;
}

/** Where the app is, and the ways out of it. */
export abstract class LocationService {
  /** Replaces the current address, without a new history entry. */
  abstract redirect(url: string): void;
  abstract reloadPage(): void;
  abstract closeWindow(): void;
  abstract getCurrentUrl(): URL;
  /** Addresses that could run as script are not opened. */
  abstract openLink(url: string, target?: string): void;
  abstract callNumber(phoneNumber: string): void;
  abstract sendMail(address: string): void;
  abstract sendSms(phoneNumber: string): void;
  abstract openMap(position: MapPosition): void;
}
