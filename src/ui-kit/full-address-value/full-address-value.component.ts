import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { INTERNATIONALIZATION_CONFIGURATION } from '@core/i18n/internationalization-configuration.token';
import { LocationService } from '@core/platform/location.service';
import type { FullAddress } from '@core/records/full-address';
import { IconComponent } from '@kit/icon/icon.component';
import { injectIsTouch } from '@kit/versatile/inject-is-touch';

/** An address in lines. One that stands in the national register opens the map. */
@Component({
  selector: 'qor-full-address-value',
  imports: [IconComponent, NgTemplateOutlet, TranslocoPipe],
  template: `
    <ng-template #lines>
      @if (value(); as address) {
        @if (address.street) {
          <span>{{ address.street }}</span>
        }
        @if (address.postal_code || address.city) {
          <span>{{ address.postal_code }} {{ address.city }}</span>
        }
        @if (isAbroad()) {
          <span>{{ address.country_name }}</span>
        }
      }
    </ng-template>

    @if (isTouch && position()) {
      <button type="button" class="lines" (click)="openMap()">
        <ng-container [ngTemplateOutlet]="lines" />
      </button>
    } @else {
      <div class="lines"><ng-container [ngTemplateOutlet]="lines" /></div>
      @if (!isTouch && value()?.register_id) {
        <button type="button" class="verified" (click)="openMap()">
          @if (showValidAddressIcon()) {
            <qor-icon icon="address-register-valid" width="16px" />
          }
          {{ customOpenMapText() || ('modules.addresses/labels.verified_address.val' | transloco) }}
        </button>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .lines {
      display: grid;
      text-align: start;
      white-space: pre-line;
      overflow-wrap: anywhere;
    }

    button {
      min-height: var(--qor-touch-target);
      padding: 0;
      background: none;
      color: var(--theme-color-secondary-text);
      font: inherit;
      cursor: pointer;
    }

    .verified {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
      color: var(--theme-color-success-text);
    }

    :host(.right) {
      text-align: end;

      .lines {
        margin-inline-start: auto;
        text-align: end;
      }
    }
  `,
  host: { '[class.right]': "alignment() === 'right'" },
})
export class FullAddressValueComponent {
  private readonly location = inject(LocationService);
  private readonly defaultCountryId = inject(INTERNATIONALIZATION_CONFIGURATION, { optional: true })?.defaultCountryId;

  readonly value = input<FullAddress | null>();
  readonly alignment = input<'left' | 'right'>('left');
  readonly customOpenMapText = input<string | null>();
  readonly showValidAddressIcon = input(true);

  protected readonly isTouch = injectIsTouch();
  protected readonly isAbroad = computed(() => {
    const { country_id: id, country_name: name } = this.value() ?? {};
    return !!name && (id ?? undefined) !== this.defaultCountryId;
  });
  protected readonly position = computed(() => {
    const { latitude, longitude, register_id: isVerified } = this.value() ?? {};
    return isVerified && latitude && longitude ? { latitude, longitude } : null;
  });

  openMap(): void {
    const position = this.position();
    if (position) this.location.openMap(position);
  }
}
