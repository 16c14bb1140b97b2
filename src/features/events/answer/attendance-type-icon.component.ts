import { Component, computed, input } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { IconComponent } from '@kit/icon/icon.component';
import type { AttendanceType } from '../records/attendance-type';
import { AttendanceTypeMeaning } from '../records/attendance-type-meaning';

const UNDECIDED_ICON = 'question-in-full-circle';

const COLOR_CLASSES: Partial<Record<AttendanceTypeMeaning, string>> = {
  [AttendanceTypeMeaning.yes]: 'success',
  [AttendanceTypeMeaning.no]: 'error',
};

/**
 * Coming, missing or undecided, at a glance and by ear; hide it from those who listen where its words stand beside it.
 * `--undecided-icon-color` lets a missing answer stand out.
 */
@Component({
  selector: 'qor-attendance-type-icon',
  imports: [IconComponent],
  template: `<qor-icon width="var(--attendance-type-icon-size, 16px)" [class]="colorClass()" [icon]="icon()" />`,
  styles: `
    :host {
      display: inline-block;
      flex: none;
    }

    qor-icon {
      color: var(--theme-color-medium-text);
    }

    .undecided {
      color: var(--undecided-icon-color, var(--theme-color-medium-text));
    }

    .success {
      color: var(--theme-color-success-text);
    }

    .error {
      color: var(--theme-color-danger-text);
    }
  `,
  host: { '[attr.role]': "icon() ? 'img' : null", '[attr.aria-label]': 'attendanceType()?.label' },
})
export class AttendanceTypeIconComponent {
  readonly attendanceType = input<AttendanceType | null>();

  /** The gateway names the icons of its types. */
  protected readonly icon = computed((): IconName | null => {
    const type = this.attendanceType();
    if (!type) return null;
    return type.icon === UNDECIDED_ICON ? UNDECIDED_ICON : (`attendance-type-${type.icon}` as IconName);
  });

  protected readonly colorClass = computed(() =>
    this.icon() === UNDECIDED_ICON
      ? 'undecided'
      : (COLOR_CLASSES[this.attendanceType()?.meaning ?? AttendanceTypeMeaning.none] ?? ''),
  );
}
