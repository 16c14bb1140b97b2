import { Injectable } from '@angular/core';
import { Haptics, NotificationType } from '@capacitor/haptics';
import { injectLater } from '@core/lib/inject-later';
import { ToastService } from '@core/platform/toast.service';

const TOASTS = {
  success: { color: 'success', duration: 500, haptics: NotificationType.Success },
  warning: { color: 'warning', duration: 1500, haptics: NotificationType.Warning },
  error: { color: 'danger', duration: 1500, haptics: NotificationType.Error },
} as const;

/** Short notices at the top of the screen, which the phone also lets the hand feel. */
@Injectable()
export class IonToastService extends ToastService {
  private readonly toasts = injectLater(() => import('@ionic/angular/toast-controller').then((m) => m.ToastController));

  success(title: string, message?: string | null): void {
    void this.show('success', title, message);
  }

  warning(title: string, message?: string | null): void {
    void this.show('warning', title, message);
  }

  error(title: string, message?: string | null): void {
    void this.show('error', title, message);
  }

  private async show(kind: keyof typeof TOASTS, header: string, message?: string | null): Promise<void> {
    const { color, duration, haptics } = TOASTS[kind];
    Haptics.notification({ type: haptics }).catch(() => undefined);
    const toasts = await this.toasts();
    const toast = await toasts.create({
      header,
      message: message ?? undefined,
      color,
      duration,
      position: 'top',
    });
    await toast.present();
  }
}
