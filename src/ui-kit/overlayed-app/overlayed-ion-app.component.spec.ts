import { ComponentPortal } from '@angular/cdk/portal';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { OverlayedIonAppComponent } from './overlayed-ion-app.component';
import { OverlayedIonAppService } from './overlayed-ion-app.service';

@Component({ template: 'Point your camera at the code' })
class HintComponent {}

describe('the overlay over the app', () => {
  it('hides the app and shows what the caller gives', () => {
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideIonicAngular()] });
    const overlay = TestBed.inject(OverlayedIonAppService);
    const fixture = TestBed.createComponent(OverlayedIonAppComponent);
    const state = (): [boolean, string] => {
      fixture.detectChanges();
      const layer = (fixture.nativeElement as HTMLElement).querySelector('.hidable-ion-app-overlay');
      return [document.body.classList.contains('app-overlay-visible'), layer?.textContent ?? ''];
    };
    expect(state()).toEqual([false, '']);
    overlay.showOverlay();
    expect(state()).toEqual([true, '']);
    overlay.showOverlay(new ComponentPortal(HintComponent));
    expect(state()).toEqual([true, 'Point your camera at the code']);
    overlay.hideOverlay();
    expect(state()).toEqual([false, '']);
  });
});
