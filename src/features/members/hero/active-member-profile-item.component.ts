import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AuthService } from '@session/auth.service';
import { MemberProfileItemComponent } from './member-profile-item.component';

/** The acting member in a row. */
@Component({
  selector: 'qor-active-member-profile-item',
  imports: [MemberProfileItemComponent],
  template: `<qor-member-profile-item [member]="member()" [showArrow]="showArrow()" />`,
})
export class ActiveMemberProfileItemComponent {
  readonly showArrow = input(false);

  private readonly session = toSignal(inject(AuthService).currentSession$);
  protected readonly member = computed(() => this.session()?.active_member);
}
