import { Component, type OnInit, inject } from '@angular/core';
import { OverlayedIonAppComponent } from '@kit/overlayed-app/overlayed-ion-app.component';
import { TarnfoldMemberAppSplashScreenService } from '../start-up/tarnfold-member-app-splash-screen.service';

/** Created once the start-up has ended; until then the splash element of the index page covers the screen. */
@Component({
  selector: 'qorzone-root',
  imports: [OverlayedIonAppComponent],
  template: '<qor-overlayed-ion-app />',
})
export class RootComponent implements OnInit {
  private readonly splashScreen = inject(TarnfoldMemberAppSplashScreenService);

  ngOnInit(): void {
    this.splashScreen.hide();
  }
}
