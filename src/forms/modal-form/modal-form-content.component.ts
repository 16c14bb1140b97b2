import type { Observable } from 'rxjs';

/** What the buttons of a dialog may do with the form above them. */
export abstract class ModalFormContentComponent {
  abstract readonly isLoading$: Observable<boolean>;
  abstract submitForm(): void;
  abstract closeForm: () => void;
}
