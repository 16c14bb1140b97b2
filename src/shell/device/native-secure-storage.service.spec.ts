import { TestBed } from '@angular/core/testing';
import { AppWeb } from '@capacitor/app/dist/esm/web';
import { Capacitor } from '@capacitor/core';
import { firstValueFrom } from 'rxjs';
import { NativeSecureStorageService } from './native-secure-storage.service';

it('sets up a key store again that has refused', async () => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  const app = { id: 'app', name: 'App', build: '1', version: '1' };
  vi.spyOn(AppWeb.prototype, 'getInfo').mockRejectedValueOnce(new Error('Not yet')).mockResolvedValue(app);
  const storage = TestBed.inject(NativeSecureStorageService);
  await expect(firstValueFrom(storage.get$('token'))).rejects.toThrow('Not yet');

  await firstValueFrom(storage.set$('token', 'secret'));
  expect(await firstValueFrom(storage.get$('token'))).toBe('secret');
});
