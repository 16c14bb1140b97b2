/*
 * Shows how buttons, links and switches behave under the same three permission answers. Each
 * action pairs a title with a query from mayChange, which wraps the given rights in a payment
 * object and asks for 'write'. The template goes through these actions three times: buttons and
 * links get the query through the structural directive, with a second directive on the element
 * itself, while the switches take the query directly. The example for administrators stands apart
 * and uses no query.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ToggleSwitchControlShellComponent } from '@forms/controls/toggle-switch/toggle-switch-control-shell.component';
import { ButtonComponent } from '@kit/button/button.component';
import { LinkComponent } from '@kit/link/link.component';
import { IsAdminDirective } from '@kit/permissioned/is-admin.directive';
import { PermissionedBoundControlDirective } from '@kit/permissioned/permissioned-bound-control.directive';
import { PermissionedButtonDirective } from '@kit/permissioned/permissioned-button.directive';
import { PermissionedLinkDirective } from '@kit/permissioned/permissioned-link.directive';
import type { ObjectPermissionsQuery } from '@session/permissions/objects-permissions.service';
import { PermissionedDirective } from '@session/permissions/permissioned.directive';
import { ObjectPermissions } from '@session/records/object-permissions';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/** Whether somebody may change a payment, by what the gateway says about it. */
const mayChange = (basic: object): ObjectPermissionsQuery => ({
  object: { REFERENCE_TYPE: REFERENCE_TYPE.payment, _permissions: new ObjectPermissions({ basic }) },
  permission: 'write',
});

/**
 * qorPermissionedButton and qorPermissionedLink are given no query of their own; they sit inside
 * the element that *qorPermissioned controls. For links the star is on the paragraph, so that the
 * paragraph comes and goes with its link. FormsModule is there for ngModel, which is bound one way
 * to true, so flipping a switch writes nothing back to the page. Titles are the track keys and
 * must stay unique.
 */
@Component({
  selector: 'qor-gallery-rights',
  imports: [
    ButtonComponent,
    FormsModule,
    GalleryExampleComponent,
    IsAdminDirective,
    LinkComponent,
    PermissionedBoundControlDirective,
    PermissionedButtonDirective,
    PermissionedDirective,
    PermissionedLinkDirective,
    ToggleSwitchControlShellComponent,
  ],
  template: `
    <qor-gallery-example heading="What the record allows, what it refuses with a reason, what it keeps to itself">
      @for (action of actions; track action.title) {
        <qor-button *qorPermissioned="action.query" qorPermissionedButton>{{ action.title }}</qor-button>
      }
    </qor-gallery-example>
    <qor-gallery-example heading="The same as links">
      @for (action of actions; track action.title) {
        <p *qorPermissioned="action.query">
          <qor-link qorPermissionedLink>{{ action.title }}</qor-link>
        </p>
      }
    </qor-gallery-example>
    <qor-gallery-example heading="Controls that only work where the record allows it">
      @for (action of actions; track action.title) {
        <qor-toggle-switch-control
          [label]="action.title"
          [ngModel]="true"
          [qorPermissionedBoundControl]="action.query"
        />
      }
    </qor-gallery-example>
    <qor-gallery-example heading="For administrators">
      <p *qorIsAdmin>The club's bank account ends in 5399.</p>
    </qor-gallery-example>
  `,
  styles: `
    qor-button {
      margin-bottom: var(--qor-space-2);
    }
  `,
})
export class RightsPage {
  /**
   * The three entries follow the order of the first heading: allowed, refused with a reason, kept
   * back. In the first, write is true; in the second it is an object carrying the reason. The
   * third grants read and has no write entry at all, so a query for 'write' finds neither a yes
   * nor a reason. Since the arrays in the template are the same, an entry added here appears as a
   * button, a link and a switch, as far as its rights allow.
   */
  protected readonly actions = [
    { title: 'Change the fee for May', query: mayChange({ write: true }) },
    { title: 'Change the fee for April', query: mayChange({ write: { reason: 'It is paid already.' } }) },
    { title: 'Change the fee of another team', query: mayChange({ read: true }) },
  ];
}
