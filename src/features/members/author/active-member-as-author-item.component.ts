import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BoardAuthor, BoardAuthorType } from '@core/values/board-author';
import { AuthService } from '@session/auth.service';
import type { CurrentSession } from '@session/records/current-session';
import { MemberAuthorItemShellComponent } from './member-author-item-shell.component';

/** Stands above what the acting member is writing, and shows how others will see the author. */
@Component({
  selector: 'qor-active-member-as-author-item',
  imports: [MemberAuthorItemShellComponent],
  template: `
    @if (author(); as author) {
      <qor-member-author-item [author]="author" [showAge]="showAge()" />
    }
  `,
})
export class ActiveMemberAsAuthorItemComponent {
  readonly showAge = input(true);

  private readonly session = toSignal(inject(AuthService).currentSession$);
  protected readonly author = computed(() => authorOf(this.session()));
}

export function authorOf(session: CurrentSession | null | undefined): BoardAuthor | null {
  const { active_member: member, representative } = session ?? {};
  if (!member) return null;
  const common = { member_id: member.id, member_birth_info: { age: member.age, birth_date: member.birthdate } };
  return new BoardAuthor(
    representative
      ? {
          ...common,
          type: BoardAuthorType.representative,
          name: representative.full_name,
          member_name: member.full_name,
        }
      : {
          ...common,
          type: BoardAuthorType.member,
          name: member.full_name,
          member_name: member.full_name,
          member_image_id: member.image_id,
        },
  );
}
