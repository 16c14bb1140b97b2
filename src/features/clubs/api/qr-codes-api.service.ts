import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { GatewayAddressesService } from '@core/environment/gateway-addresses.service';
import type { QrCodeImage } from '@core/files/records/qr-code-image';
import { CLUB_HEADER_NAME } from '@core/http/club-header-name';
import { clubPath } from '@core/http/club-protocol-request';
import { joinUrl } from '@core/lib/join-url';
import type { ClubIdentifiers } from '@session/records/club-reference';
import { MobileAppQrCodesApiService } from './mobile-app-qr-codes-api.service';

/** The same for any club, on the gateway of its environment. Elements that show codes provide it themselves. */
@Injectable()
export class QrCodesApiService extends MobileAppQrCodesApiService {
  private readonly gateways = inject(GatewayAddressesService);

  /** Without a target it is the selected club's code. */
  override getApplicationQrCode(size?: number, target?: ClubIdentifiers): Observable<QrCodeImage | null> {
    if (!target) return super.getApplicationQrCode(size);
    const { apiUrl } = this.gateways.getByType(target.environmentType);
    const headers = { [CLUB_HEADER_NAME]: clubPath(target.clubId, target.clubUUID) };
    return this.load(joinUrl(apiUrl, this.endpoint, 'sync_link'), size, headers);
  }
}
