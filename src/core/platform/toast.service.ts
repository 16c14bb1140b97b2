/** Short notices at the edge of the screen; the texts are already translated. */
export abstract class ToastService {
  abstract success(title: string, message?: string | null): void;
  abstract warning(title: string, message?: string | null): void;
  abstract error(title: string, message?: string | null): void;
}
