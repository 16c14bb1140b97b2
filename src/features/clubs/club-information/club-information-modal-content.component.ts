import { Component, type OnInit, input } from '@angular/core';
import type { Club } from '@core/records/club';
import { dialogClubColors } from '../dialog-club-colors';
import { ClubInformationComponent } from './club-information.component';

/** The club information as the body of a dialog, which wears the club's colours. */
@Component({
  selector: 'qor-club-information-modal-content',
  imports: [ClubInformationComponent],
  template: `<qor-club-information [club]="club()" [environmentType]="apiEnvironmentType()" />`,
})
export class ClubInformationModalContentComponent implements OnInit {
  private readonly wearColorsOf = dialogClubColors();

  readonly club = input.required<Club>();
  readonly apiEnvironmentType = input<string | null>();

  ngOnInit(): void {
    this.wearColorsOf(this.club());
  }
}
