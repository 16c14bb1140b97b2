export enum MemberDutyPriority {
  warning = 0,
  error = 1,
}

const COLORS: Partial<Record<number, string>> = {
  [MemberDutyPriority.warning]: 'var(--theme-color-warning)',
  [MemberDutyPriority.error]: 'var(--theme-color-danger)',
};

/** Something that the member has to do. */
export class MemberDuty {
  readonly color: string;

  constructor(
    /** Translated. */
    readonly text: string,
    readonly priority: MemberDutyPriority,
    readonly routerLink?: string | readonly unknown[],
  ) {
    this.color = COLORS[priority] ?? 'var(--theme-color-basic-contrast)';
  }
}
