import { Component, input } from '@angular/core';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import {
  DetailItemContentDirective,
  DetailItemFooterDirective,
  DetailItemThumbnailDirective,
} from '@kit/detail-item/detail-item-templates';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import type { Team } from '../records/team';
import { TeamThumbnailComponent } from './team-thumbnail.component';

/** Which team it is: picture, name, season and description. */
@Component({
  selector: 'qor-team-item',
  imports: [
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemFooterDirective,
    DetailItemThumbnailDirective,
    DotDividedTextComponent,
    ItemTextComponent,
    TeamThumbnailComponent,
  ],
  template: `
    @if (team(); as team) {
      <qor-detail-item [isWide]="isDetailPage()">
        <qor-team-thumbnail *qorDetailItemThumbnail size="medium" [team]="team" />
        <ng-container *qorDetailItemContent>
          <qor-item-text [size]="isDetailPage() ? 'headline' : 'normal'">{{ team.name }}</qor-item-text>
          <qor-dot-divided-text [parts]="[seasonName()]" />
        </ng-container>
        <ng-container *qorDetailItemFooter>
          @if (team.description) {
            <qor-item-text class="description" size="subtitle">{{ team.description }}</qor-item-text>
          }
        </ng-container>
      </qor-detail-item>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .description {
      white-space: pre-line;
    }
  `,
})
export class TeamItemComponent {
  readonly team = input<Team | null>();
  readonly seasonName = input<string | null>();
  readonly isDetailPage = input(false);
}
