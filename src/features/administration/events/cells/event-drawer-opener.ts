import { inject } from '@angular/core';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DrawersRegisterService } from '@kit/drawers/drawers-register.service';
import { DrawersService } from '@kit/drawers/drawers.service';

/** Opens the sheet of an event; null where events have none, as on phones. To be called where `inject` works. */
export function eventDrawerOpener(): ((eventId: number) => void) | null {
  const drawers = inject(DrawersService, { optional: true });
  const register = inject(DrawersRegisterService, { optional: true });
  if (!drawers || !register?.isDrawerRegistered(REFERENCE_TYPE.event)) return null;
  return (eventId) => drawers.openDrawer(REFERENCE_TYPE.event, { itemId: eventId });
}
