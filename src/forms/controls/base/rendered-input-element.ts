import { filter, firstValueFrom, switchMap } from 'rxjs';
import type { RendererStream } from '@kit/versatile/call-rendered-instance';

interface WithNativeInput {
  getNativeInputElement(): Promise<HTMLInputElement>;
}

/** The native input of a shell's implementation as soon as there is one; nothing when the shell goes before. */
export async function renderedInputElement(renderer$: RendererStream): Promise<HTMLInputElement | undefined> {
  const instance$ = renderer$.pipe(
    filter((renderer) => !!renderer),
    switchMap((renderer) => renderer.versatileComponentInstance$),
  );
  const instance = (await firstValueFrom(instance$, { defaultValue: undefined })) as WithNativeInput | undefined;
  return instance?.getNativeInputElement();
}
