import type { DropdownItem } from '@kit/dropdown/dropdown-item';

export interface AttendOrDecline {
  attendTitle: string;
  declineTitle: string;
  isAttending: boolean | null | undefined;
  canAttend: boolean;
  action: (isAttending: boolean) => void;
}

/** The two answers to events other than trainings; without a free place only one of them can be picked. */
export function attendOrDecline(choice: AttendOrDecline): DropdownItem[] {
  const { attendTitle, declineTitle, isAttending, canAttend, action } = choice;
  return [
    {
      title: attendTitle,
      isSelected: isAttending === true,
      ...(canAttend ? { action: () => action(true) } : { isHelpText: true }),
    },
    { title: declineTitle, isSelected: isAttending === false, action: () => action(false) },
  ];
}
