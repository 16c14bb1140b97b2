import { AsyncPipe } from '@angular/common';
import { Component, type TemplateRef, input } from '@angular/core';
import type { Club } from '@core/records/club';
import { LateImageDirective } from '@kit/image/late-image.directive';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';
import { GetLogoImageUrlPipe } from '../logo/get-logo-image-url.pipe';

/**
 * The head of a page about one club, in the club's colours: logo, name and what the page has to say. Pages with long
 * forms may set `--club-hero-logo-height`.
 */
@Component({
  selector: 'qor-club-hero',
  imports: [AsyncPipe, GetLogoImageUrlPipe, LateImageDirective, StringTemplateOutletDirective],
  template: `
    @if (club(); as club) {
      <div class="logo">
        @let logo =
          club.uuid
            | getLogoImageUrl$
              : { clubId: club.id, logoImagePath: club.logoHeroImageUrl, environmentType: environmentType() }
            | async;
        @if (logo) {
          <img draggable="false" qorLateImage [alt]="club.name" [src]="logo" />
        }
      </div>
      <h1>{{ club.name }}</h1>
      @if (club.name_extra) {
        <p class="extra">{{ club.name_extra }}</p>
      }
      @if (helpText(); as help) {
        <div class="help">
          <ng-container *qorStringTemplateOutlet="help"
            ><p>{{ help }}</p></ng-container
          >
        </div>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      padding: var(--qor-space-4) var(--qor-space-5) var(--qor-space-5);
      background: linear-gradient(transparent 30%, rgb(0 0 0 / calc(20% - 14% * var(--theme-dark))))
        var(--theme-color-primary-fill);
      color: var(--theme-color-primary-on-fill);
      text-align: center;
      text-wrap: balance;
    }

    :host(:empty) {
      display: none;
    }

    .logo {
      height: var(--club-hero-logo-height, 128px);
      aspect-ratio: 3 / 2;
    }

    /* Leaves the form its place above the keyboard. */
    @media (height <= 640px) {
      .logo {
        height: 64px;
      }
    }

    img {
      width: 100%;
      height: 100%;
      object-fit: contain;
    }

    h1 {
      margin: var(--qor-space-3) 0 0;
      font-size: var(--qor-text-xl);
      font-weight: 700;
      overflow-wrap: anywhere;
    }

    .extra {
      margin: var(--qor-space-1) 0 0;
      font-size: var(--qor-text-m);
      opacity: 0.85;
    }

    .help {
      margin-top: var(--qor-space-3);
      max-width: 26rem;
      font-size: var(--qor-text-m);
      line-height: 1.45;

      p {
        margin: 0;
      }
    }
  `,
})
export class ClubHeroComponent {
  readonly club = input<Club | null>();
  readonly environmentType = input<string | null>();
  readonly helpText = input<string | TemplateRef<unknown> | null>();
}
