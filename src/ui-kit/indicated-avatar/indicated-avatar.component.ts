import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';
import { RemoteIconComponent } from '@kit/remote-icon/remote-icon.component';
import { injectIsTouch } from '@kit/versatile/inject-is-touch';
import { indicatedAvatarGeometry } from './indicated-avatar-geometry';
import type { IndicatedAvatarOptions } from './indicated-avatar-options';

/** Frames the picture of a member with a ring of progress and a dot that says something about them. */
@Component({
  selector: 'qor-indicated-avatar',
  imports: [AtomDirective, NgTemplateOutlet, RemoteIconComponent],
  template: `
    @if (drawn(); as drawn) {
      @let options = drawn.options;
      @let size = drawn.size;
      <div
        class="frame"
        [class.with-progress]="options.progressBar"
        [qorAtom]="options.progressBar?.atomType ?? 'medium'"
        [style.--frame.px]="size.frame"
      >
        <div
          class="content"
          [style.inset.px]="size.contentOffset"
          [style.--thumbnail-custom-size.px]="size.contentSize"
          [style.--thumbnail-custom-font-size.px]="size.font"
        >
          <ng-container [ngTemplateOutlet]="options.avatar.content" />
        </div>
        @if (options.progressBar?.percent) {
          <svg aria-hidden="true" [attr.viewBox]="'0 0 ' + size.frame + ' ' + size.frame">
            <circle
              [attr.cx]="size.frame / 2"
              [attr.cy]="size.frame / 2"
              [attr.r]="size.radius"
              [attr.stroke-width]="size.stroke"
              [attr.stroke-dasharray]="size.dash + ' ' + size.gap"
            />
          </svg>
        }
        @if (options.iconIndicator; as indicator) {
          <div
            class="indicator"
            [qorAtom]="indicator.atomType"
            [style.--indicator.px]="size.indicator"
            [style.--indicator-border.px]="size.indicatorBorder"
          >
            @if (indicator.remoteIconId) {
              <qor-remote-icon color="FFF" [iconId]="indicator.remoteIconId" />
            }
          </div>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: inline-block;
    }

    .frame {
      position: relative;
      width: var(--frame);
      height: var(--frame);
      border-radius: 50%;
    }

    .with-progress {
      background: var(--atom-color-faint);
    }

    .content {
      position: absolute;
      border-radius: 50%;
      /* Two tints on top of each other would dim the initials. */
      background: var(--theme-color-basic);
      overflow: hidden;
    }

    svg {
      position: absolute;
      inset: 0;
      transform: rotate(-90deg);
    }

    circle {
      fill: none;
      stroke: var(--atom-color);
      stroke-linecap: round;
      transition: stroke-dasharray 0.3s;
    }

    .indicator {
      position: absolute;
      inset: auto calc(var(--indicator-border) * -1) calc(var(--indicator-border) * -1) auto;
      box-sizing: content-box;
      display: grid;
      place-items: center;
      width: var(--indicator);
      height: var(--indicator);
      border: var(--indicator-border) solid var(--theme-color-basic);
      border-radius: 50%;
      background: var(--atom-color);
    }
  `,
})
export class IndicatedAvatarComponent {
  readonly indicatedAvatarOptions = input<IndicatedAvatarOptions | null>();

  private readonly isTouch = injectIsTouch();

  protected readonly drawn = computed(() => {
    const options = this.indicatedAvatarOptions();
    return options && { options, size: indicatedAvatarGeometry(options, this.isTouch) };
  });
}
